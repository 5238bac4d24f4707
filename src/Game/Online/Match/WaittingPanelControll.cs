/*
 * Shows the players of a room while they load, with a countdown beside the title. Build lays out
 * four places and leaves the panel off; the first RefreshSyncUI with players turns it on, which
 * starts the countdown through Enabled. Later refreshes only rewrite the places.
 */
using System.Collections;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Online;

/// <summary>Who is ready for the song, and how long the others may still take.</summary>
public sealed class WaittingPanelControll : Component
{
    private const int Seats = 4;

    private readonly PlayerPlace[] listPlayerOnline = new PlayerPlace[Seats];
    private Label timerTxt = null!;

    /// <summary>Seconds. The server ends the wait, not this clock.</summary>
    public int waitTime { get; private set; } = 35;

    public static WaittingPanelControll Build(Box page) => page.AddBox("Waiting").PlaceMiddle(Anchor.Middle, 0, -140, 1040, 560).With<WaittingPanelControll>(panel =>
    {
        var card = panel.Box().Card();
        card.AddBox("Title").FillTop(64, 44, 60, 220).AddLine("Battle.Waiting", TypeScale.Title);
        panel.timerTxt = card.AddBox("Time").PlaceMiddle(Anchor.TopRight, -110, -76, 140, 64).AddLabel("", TypeScale.Title.OnTheRight().Number(), Palette.Aqua);
        for (var i = 0; i < Seats; i++) panel.listPlayerOnline[i] = card.AddPart<PlayerPlace>().At(Anchor.Middle, (i - 1.5f) * 246, -50);
        panel.Node.IsOn = false;
    });

    public void RefreshSyncUI(BattleStanding standing)
    {
        // Nobody left means there is no battle to wait for, so a message that leads to the main
        // menu replaces the panel's update.
        if (standing.Players.Count == 0)
        {
            BattleMessage.Show("188", BattleMessage.ToMainMenu);
            return;
        }
        // Only a hidden panel makes its entrance; without the check it would replay at each
        // refresh.
        if (!Node.IsOn)
        {
            Node.IsOn = true;
            this.Box().Enter();
        }
        for (var i = 0; i < Seats; i++)
        {
            var isTaken = i < standing.Players.Count;
            listPlayerOnline[i].Node.IsOn = isTaken;
            // Keeps the taken places centred: two players stand at -123 and 123.
            listPlayerOnline[i].At(Anchor.Middle, (i - (standing.Players.Count - 1) / 2f) * 246, -50);
            if (isTaken) Show(listPlayerOnline[i], standing.Players[i], standing.Sid);
        }
    }

    protected override void Enabled()
    {
        timerTxt.Text = waitTime.ToString();
        Run(CountDown());
    }

    private static void Show(PlayerPlace place, ServerPlayerView player, string own)
    {
        // Any status other than WAIT counts as ready.
        place.Show(player.ShortName(own), player.Picture(), player.status != (int)PLAYER_VIEW_STATUS.WAIT, "Battle.Loading");
        place.Portrait.Wear(player);
    }

    /// <summary>
    /// Counts down to 0 and then ends without calling anything. The first change comes after a
    /// second, from 35 to 34, and waitTime is not reset when the panel is enabled again.
    /// </summary>
    private IEnumerator CountDown()
    {
        while (waitTime > 0)
        {
            yield return Wait.Seconds(1);
            timerTxt.Text = (--waitTime).ToString();
        }
    }
}
