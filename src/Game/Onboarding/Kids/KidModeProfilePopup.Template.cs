using Game.App;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

public sealed partial class KidModeProfilePopup
{
    private const int AvatarsInLine = 4;
    private const float LargeAvatar = 300, SmallAvatar = 200;

    private readonly List<Portrait> avatarToggles = [];
    private Portrait avatarImage = null!;
    private Label question = null!;
    private Box content = null!;
    private Row buttonSetupPassword = null!, settings = null!;
    private ActionButton done = null!;
    private Node edit = null!;

    [Template(InfoPrefabs.path + nameof(KidModeProfilePopup))]
    private static void Build(Node node) => node.Add<KidModeProfilePopup>(view => view.Lay(Page.Build(node, "Kid.Profile", view.ButtonClose_OnClick, "lagoon")));

    private void Lay(Page page)
    {
        var stack = page.Content;
        var top = stack.AddBox("Avatar");
        top.Height = LargeAvatar + Space.BetweenCards;
        avatarImage = top.AddPart<Portrait>("Current").Wide(LargeAvatar).At(Anchor.Middle, 0, 0);
        var asked = stack.AddBox("Question");
        asked.Height = 72;
        question = asked.AddLine("", TypeScale.Title.Centred());

        var line = stack.AddBox("Name");
        line.Height = 112;
        var field = line.AddPart<EntryField>().Show("Kid.Name", 24);
        field.Box.Fill(0, 4, 0, 4);
        kidName = field.Node.Get<TextField>()!;
        kidName.FadesWhenDisabled = false;
        kidName.Left += InputField_EndEdit;
        var pen = line.AddBox("Edit").PlaceMiddle(Anchor.Right, -60, 0, 80, 80);
        pen.AddRoundButton("edit", BeginEditing);
        edit = pen.Node;

        content = stack.AddStack(Space.BetweenCards, "Avatars");
        buttonSetupPassword = stack.AddPart<Row>("Pin").Show("Kid.Pin", "lock", second: "Kid.Pin.Help").OnClick(DevicePasscode.EvaluatePolicy);
        settings = stack.AddPart<Row>("Settings").Show("Settings.Title", "settings").OnClick(SettingsView.Open);
        done = page.AddAnswer("Settings.Done", ButtonDone_OnClick);
    }

    private void GenerateAvatarToggles()
    {
        foreach (var line in avatarModels.Chunk(AvatarsInLine))
        {
            var row = content.AddBox("Line");
            row.Height = SmallAvatar + 20;
            for (var i = 0; i < line.Length; i++)
            {
                var index = avatarToggles.Count;
                var avatar = row.AddPart<Portrait>().Wide(SmallAvatar).At(Anchor.Middle, (i - (AvatarsInLine - 1) / 2f) * (SmallAvatar + 40), 0);
                avatar.Box.AddBox("Press").Fill().With<Image>(static area => area.Colour = Tint.Clear);
                avatar.Box.Tappable(() => Choose(index));
                avatarToggles.Add(avatar);
            }
        }
    }

    private void InitUI()
    {
        var (isName, isProfile) = (State == KidModeProfilePopupState.OnboardingName, State == KidModeProfilePopupState.ProfileSettings);
        question.Say(isName ? "Kid.Name.Ask" : isProfile ? "" : "Kid.Avatar.Ask");
        question.Node.IsOn = !isProfile;
        kidName.Interactable = isName;
        edit.IsOn = settings.Node.IsOn = isProfile;
        content.Node.IsOn = !isName;
        buttonSetupPassword.Node.IsOn = IsPasswordNotSet;
        done.Node.IsOn = !isProfile;
        ShowAvatars();
    }

    private void ShowAvatars()
    {
        for (var i = 0; i < avatarToggles.Count; i++) avatarToggles[i].Show(avatarModels[i].square_cover, isGold: i == avatarIndex);
        avatarImage.Show(avatarIndex < avatarModels.Count ? avatarModels[avatarIndex].square_cover : null);
    }
}
