/*
 * Watches `currentRequestType` frame by frame to learn when the battle sends a score or a loss. No
 * server is needed, since the socket manager is set up for tests before the match is added to the
 * stage.
 */
using Game.Online;
using Game.Profile;

namespace Game.Tests.Gameplay;

/// <summary>What the server hears of a player's game in a battle, and when.</summary>
public sealed class BattleReportTests
{
    [Fact]
    public void Scores_are_told_at_once_after_a_quiet_time_and_then_a_few_a_second()
    {
        using var rig = new PlayRig(step: 0.05);
        var match = Open(rig);
        // The first report needs no waiting; then nothing happens for two seconds.
        rig.Stage.Seconds(2 - OnlineHandleManager.MAX_TIME_SYNC_SCORE);
        var told = new List<int>();
        for (var frame = 0; frame < 30; frame++)
        {
            // The score changes in every frame, so gaps between reports come from the limit and
            // not from a lack of news.
            match.OnScoreChange(frame);
            match.Ready2Play();
            rig.Stage.Frames();
            if (match.currentRequestType == RequestType.SyncScore) told.Add(frame);
        }
        // The sixth entry is compared with itself: it only has to exist, as its frame is left
        // open.
        told.Take(6).ShouldBe([0, 1, 2, 3, 4, told[5]]);
        // Eight frames of 0.05 s are 0.4 s between reports.
        told.Skip(5).Zip(told.Skip(6), static (one, next) => next - one).ShouldAllBe(static frames => frames == 8);
    }

    [Fact]
    public void A_loss_is_told_half_a_second_after_it_was_shown()
    {
        using var rig = new PlayRig();
        GlobalService.Instance.playmode = GAME_PLAY_MODE.ONLINE;
        var match = Open(rig);
        rig.Start(PlayRig.Notes(20));
        match.Ready2Play();
        // Nobody taps, so the loss comes by itself.
        rig.Stage.Until(() => rig.Losses.Count > 0).ShouldBeTrue();
        var shown = rig.Clock;
        rig.Stage.Until(() => match.currentRequestType == RequestType.PlayerMiss).ShouldBeTrue();
        (rig.Clock - shown).ShouldBe(0.5, 0.04);
    }

    private static OnlineHandleManager Open(PlayRig rig)
    {
        new SocketIOManager().TestInit();
        return rig.Stage.Scene.Add("Match").Add<OnlineHandleManager>();
    }
}
