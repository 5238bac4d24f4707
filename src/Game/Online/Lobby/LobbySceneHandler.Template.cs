/*
 * Lays out the lobby once, for both kinds of match. Lay makes one sheet for the quick match and
 * one for a room of the players' own, and ResetUIData later turns on the one that fits. The seats,
 * the menu and the chat lie outside both sheets because they are made only once. SetupUI must not
 * run before Lay, since the fields are empty until then.
 */
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Online;

public sealed partial class LobbySceneHandler
{
    /// <summary>
    /// PlaceSeats is worked out for four; another number would need new positions.
    /// </summary>
    private const int Seats = 4;

    /// <summary>
    /// The index is the place in the room's list of players, and a seat without a player is drawn
    /// with null.
    /// </summary>
    private readonly MutilItemView[] listItemView = new MutilItemView[Seats];
    private Page page = null!;
    private Header title = null!;
    private Box layOut = null!, normalBaner = null!, customBaner = null!, backMaking = null!, chatButton = null!, hostStarts = null!;
    private Label lbCountDownTour = null!;
    private ActionButton playOnlineBtn = null!;
    private MatchFound found = null!;
    private SongItemChoose songItem = null!;
    private BattleModeLogin modeLogin = null!;
    private AutoStartModeController autoModeController = null!;
    private ChatCharController chatCharacter = null!;
    private InfoDropBoxController menu = null!;

    internal void Lay(Page page)
    {
        this.page = page;
        title = page.Header;
        // The chat is made only further down, so the click has to look the field up when it comes.
        chatButton = title.Action("chat", () => chatCharacter.CheckShowChat(), "Chat");
        var all = page.Box;
        modeLogin = all.AddBox("Login").With<BattleModeLogin>();

        normalBaner = all.AddBox("QuickMatch").Fill();
        backMaking = normalBaner.AddBox("Searching").Fill();
        backMaking.AddBox("Light").PlaceMiddle(Anchor.Middle, 0, 300, 1000, 620).AddArt("fx/glow", Palette.Violet.WithAlpha(0.45f)).Blend = Blend.Additive;
        lbCountDownTour = backMaking.AddBox("Clock").PlaceMiddle(Anchor.Middle, 0, 320, 700, 170).AddLabel("00:00", TypeScale.Headline.Centred().Number() with { Size = 140 });
        backMaking.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, 200, 900, 60).AddLine("Battle.Searching", TypeScale.Text.Centred(), Palette.Ice);
        found = MatchFound.Build(normalBaner);

        customBaner = all.AddBox("Room").Fill();
        songItem = SongItemChoose.Build(customBaner);
        songItem.Box().FillTop(268, 1020, Space.Page, Space.Page);
        autoModeController = AutoStartModeController.Build(customBaner, SetAutoPlayGame);
        autoModeController.Box().FillTop(Row.Height, 1312, Space.Page, Space.Page);

        // UpdatePlayerLobbyStatus shows this line to those who are not the host, where the host
        // has the start button.
        hostStarts = customBaner.AddBox("HostStarts").PlaceMiddle(Anchor.Bottom, 0, 130, 960, 60);
        hostStarts.AddLine("Battle.Room.Wait", TypeScale.Text.Centred(), Palette.QuietText);

        layOut = all.AddBox("Players");
        // Made before the seats, because each of them is given this one menu.
        menu = InfoDropBoxController.Build(all);
        for (var i = 0; i < Seats; i++) listItemView[i] = MutilItemView.Build(layOut, menu);
        // Only a first placing: ResetUIData places the seats again for the kind of match.
        PlaceSeats(false);
        playOnlineBtn = page.AddAnswer("31", OnPlayBtnClicked);
        chatCharacter = ChatCharController.Build(all, Chat);
        // The seats and the chat were added after the menu and would cover it, so it is moved to
        // the last place.
        menu.Node.SiblingIndex = all.Node.Children.Count - 1;
    }

    /// <summary>Two by two in a room of friends; side by side where rivals are found.</summary>
    private void PlaceSeats(bool isCustom)
    {
        layOut.PlaceMiddle(isCustom ? Anchor.Top : Anchor.Middle, 0, isCustom ? -580 : 0, 1000, 300);
        for (var i = 0; i < Seats; i++)
        {
            var seat = listItemView[i].Box();
            // In a room, seat 0 is at (-256, 202) and seat 3 at (256, -202), as i / 2 is a whole
            // division that gives the row; 24 remain between the columns and 104 between the rows.
            // Side by side, the centres are -378, -126, 126 and 378, with gaps of 20.
            if (isCustom) seat.PlaceMiddle(Anchor.Middle, (i % 2 - 0.5f) * 512, (0.5f - i / 2) * 404, 488, 300);
            else seat.PlaceMiddle(Anchor.Middle, (i - 1.5f) * 252, 0, 232, 300);
        }
    }
}
