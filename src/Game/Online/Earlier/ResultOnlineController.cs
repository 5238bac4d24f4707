/*
 * Shows how a finished player stands and leads out of the match. Setup and OnFinish both go
 * through Show and differ only in the words and in whether the home button is there. Both buttons
 * go through Leave, which ends the match's subscriptions and leaves the room, and then open the
 * next scene. The page is built hidden and needs its game from the start, because Leave calls it.
 */
using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The result of a match on the oldest lanes: whether it still goes on, and the ways out.</summary>
public sealed class ResultOnlineController : ClientHandler
{
    private Label lbStatusGame = null!;
    private Node btnClose = null!;
    private OnlMainGameController olnController = null!;

    private static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    /// <summary>
    /// Each button is bound to a method of this same result, so the callbacks need no further
    /// wiring by the caller.
    /// </summary>
    public static ResultOnlineController Build(Box page, OnlMainGameController game) => page.AddBox("Result").Fill().With<ResultOnlineController>(result =>
    {
        var all = result.Box();
        result.olnController = game;
        all.AddPlain(Palette.NightBlue).IsTarget = true;
        result.lbStatusGame = all.AddBox("Status").PlaceMiddle(Anchor.Middle, 0, 120, 960, 110).AddLine("", TypeScale.Headline.Centred());
        all.AddPart<ActionButton>("Replay").Show("Battle.Rematch", ButtonLook.Gold, "swords").OnClick(result.OnReplay).Wide(760).At(Anchor.Middle, 0, -80);
        result.btnClose = all.AddPart<ActionButton>("Close").Show("Loading.Home", sign: "home").OnClick(result.CloseResult).Wide(760).At(Anchor.Middle, 0, -240).Node;
        result.Node.IsOn = false;
    });

    /// <summary>The player is out; others still play.</summary>
    public void Setup()
    {
        Reports.LogOnline("MP Player Finish", "");
        Show("191", isOver: false);
    }

    /// <summary>
    /// Opens the same page as Setup, so a player who saw it while others still played now gets the
    /// final words and the home button.
    /// </summary>
    public void OnFinish() => Show("192", isOver: true);

    public void CloseResult()
    {
        // Leave comes before the next scene is opened, so the match hears no more messages while
        // the scenes change.
        Leave("CloseResult");
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        Reports.LogOnline("MP Result Exit", "");
    }

    public void OnReplay()
    {
        Leave("OnReplay");
        SceneManager.Instance.OpenScene(Scenes.RoomPlayer);
        Reports.LogOnline("MP Result replay", "");
        Reports.LogNormalAnalytic("MP Player Battle", "From", "Battle_From_Replay");
    }

    /// <summary>
    /// With isOver false only the rematch button can be used; with true the home button joins it.
    /// </summary>
    private void Show(Words status, bool isOver)
    {
        Node.IsOn = true;
        lbStatusGame.Say(status);
        btnClose.IsOn = isOver;
    }

    private void Leave(string from)
    {
        LogV2.Log($"[ResultOnline][{from}] call leave room");
        // The subscriptions end before the room is left, so nothing that follows from leaving
        // reaches the match. The reply is not waited for, and without a room there is nothing to
        // leave.
        olnController.LeaveRoom();
        if (Room != null) LeaveRoom(static _ => { });
    }
}
