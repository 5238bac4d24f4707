/*
 * Runs one dialog in three forms, chosen by the TYPE in the request: create a room, join by
 * number, or give a password. OnSet stores the request and InitUI switches the fields to suit it.
 * The button and both entry fields lead to RequestServer, which checks the input, closes the
 * dialog and calls the request's callback for a new room or for joining. Nothing is sent from
 * here: the callbacks belong to whoever opened the dialog.
 */
using System.Globalization;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Asks for what a room needs: a name for a new one, the number of a friend's, or a password.</summary>
public sealed class JoinAndCreateController : SVView
{
    /// <summary>
    /// In seconds, counted from the last accepted submit.
    /// </summary>
    private const double BetweenTaps = 3;
    private const char SEPERATOR = '|';
    private const int LongestPassword = 30;

    private readonly List<string> names = [];
    private Dialog card = null!;
    private Box dropDownInputName = null!;
    private Label chosenName = null!;
    private EntryField inputName = null!, inputPassword = null!;
    private ActionButton lbAction = null!;
    private RequestJoinAndCreate? req;
    /// <summary>
    /// Index into names; Turn keeps it within the list.
    /// </summary>
    private int chosen;
    private double pressedAt = double.MinValue;

    public enum TYPE
    {
        CREATE = 0,
        JOIN = 1,
        INPUT_PASS = 2,
    }

    /// <summary>Rooms may have passwords.</summary>
    private static bool HasPasswords => AbtestController.Instance.GetOptionAb(ABName.AB_VIP_CHOOSE_SONG_ONLINE) >= 0;

    public override void OnSet(object? data)
    {
        req = data as RequestJoinAndCreate;
        // The smallest double makes the time since the last submit huge, so the first tap after
        // opening is accepted.
        pressedAt = double.MinValue;
        if (req == null) OnClose();
        else InitUI(req.type);
    }

    public override void OnClose()
    {
        // Closing by this way is logged as an exit, so RequestServer calls the base method instead
        // when the input is accepted.
        base.OnClose();
        AnalyticsHelper.Instance.LogTutorialExitClick(FeatureScreen.password_room);
    }

    /// <summary>The names that a room may have: first those with the player's own.</summary>
    internal static List<string> InputContentForDropDownName(string own, out int ofPlayer)
    {
        var names = new List<string>();
        // Done before the length test, so a name made of nothing but null characters counts as no
        // name.
        own = own.Replace("\0", "");
        // With the text "{0}'s room|Team {0}" and the name Ann this adds "Ann's room" and "Team
        // Ann". Without a name these entries are left out, so no empty gap is shown.
        if (own.Length > 0) names.AddRange(PiecesOf("1095").Select(piece => piece.Replace("{0}", own)));
        // Taken before the general names are added, so the indexes from 0 to ofPlayer - 1 are
        // those with the player's name.
        ofPlayer = names.Count;
        names.AddRange(PiecesOf(LocalizationConstant.CUSTOM_MATCH_ROOM_NAME));
        return names;

        // Pieces are trimmed and empty ones dropped: "A|| B" gives "A" and "B".
        static IEnumerable<string> PiecesOf(string key) => Localization.Get(key).Split(SEPERATOR, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>The number as friends tell it: "00123" is room 123.</summary>
    internal static bool TryReadNumber(string text, out int number) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private void InitUI(TYPE type)
    {
        var (title, action, help) = type switch
        {
            TYPE.CREATE => ("410", "414", "412"),
            TYPE.JOIN => ("411", "415", "434"),
            _ => ("818", "415", ""),
        };
        card.Say(help, title);
        lbAction.Show(action, ButtonLook.Primary);
        dropDownInputName.Node.IsOn = type == TYPE.CREATE;
        inputName.Node.IsOn = type == TYPE.JOIN;
        // The password form needs the field in any case; the other two show it just when rooms may
        // have passwords.
        inputPassword.Node.IsOn = type == TYPE.INPUT_PASS || HasPasswords;
        inputPassword.Show(type == TYPE.INPUT_PASS ? "808" : "816", LongestPassword, isSecret: true);
        inputPassword.Text = "";
        inputName.Show("817", 10);
        inputName.Text = type == TYPE.JOIN ? PlayerDataService.Instance.RecentRoomNum : "";
        names.Clear();
        names.AddRange(InputContentForDropDownName(PlayerDataService.Instance.GetPlayerData().facebook_name ?? "", out var ofPlayer));
        // Picks at random among the names with the player's own: with three of them, 0, 1 or 2.
        // Without such names the first general one is taken.
        chosen = ofPlayer > 0 ? Random.Shared.Next(ofPlayer) : 0;
        // A step of zero shows the chosen name without moving.
        Turn(0);
    }

    private void Turn(int by)
    {
        if (names.Count == 0) return;
        // Adding the count keeps a step back from going negative. With five names, back from 0
        // gives (0 - 1 + 5) % 5 = 4, and on from 4 gives 10 % 5 = 0.
        chosen = (chosen + by + names.Count) % names.Count;
        chosenName.Say(Words.Plain(names[chosen]));
    }

    private void RequestServer()
    {
        if (req is not { } asked || Time.RealNow - pressedAt < BetweenTaps) return;
        // A hidden field counts as no password.
        var password = inputPassword.Node.IsOn ? inputPassword.Text : "";
        var number = 0;
        // Signs, spaces and numbers too large for an int are refused, so "9999999999" ends here
        // with the second text. For a password the number stays 0, and RoomListItem ignores it.
        if (asked.type == TYPE.JOIN && !TryReadNumber(inputName.Text, out number))
        {
            MessageOnline.Show(inputName.Text.Length == 0 ? "820" : "493");
            return;
        }
        // Set after the checks, so a mistyped number can be corrected and sent at once.
        pressedAt = Time.RealNow;
        base.OnClose();
        // The list of names may be empty; the room's name is then sent as an empty string.
        if (asked.type == TYPE.CREATE) asked.eventCreatRoom?.Invoke(names.ElementAtOrDefault(chosen) ?? "", password);
        else asked.eventJoinRoom?.Invoke(number, password);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.JoinAndCreateRoomPopUp))]
    private static void Build(Node node) => node.Add<JoinAndCreateController>(view =>
    {
        view.card = Dialog.Build(node, "410", view.OnClose);
        var names = view.dropDownInputName = view.card.Content.AddBox("Names");
        names.Height = 112;
        names.AddArt("ui/field");
        view.chosenName = names.AddBox("Name").Fill(116, 0, 116, 0).AddLine("", TypeScale.Text.Centred().Bold());
        names.AddBox("Before").PlaceMiddle(Anchor.Left, 56, 0, 80, 80).AddRoundButton("back", () => view.Turn(-1));
        names.AddBox("After").PlaceMiddle(Anchor.Right, -56, 0, 80, 80).AddRoundButton("next", () => view.Turn(1));
        // The keyboard and the button share one method, so the pause between taps also catches a
        // submit that comes from both.
        view.inputName = view.card.Content.AddPart<EntryField>("Number").OnSubmit(view.RequestServer);
        view.inputPassword = view.card.Content.AddPart<EntryField>("Password").OnSubmit(view.RequestServer);
        view.lbAction = view.card.Answer("414", view.RequestServer, ButtonLook.Primary);
    });
}
