/*
 * Covers two kinds of extras: boxes beside the tiles of each section, and rows of bonus tiles
 * after the last note. The tests start songs in the rig, mostly on autoplay, and compare the
 * counters with what was set up. The state of the end bonus is static, so its tests reset it
 * before the rig is made and again when they finish.
 */
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Tests.Gameplay;

public sealed class BonusTests
{
    [Fact]
    public void EachSectionHasABoxThatFliesToTheCounter()
    {
        using var rig = new PlayRig();
        rig.Engine.isAutoplay = true;
        var manager = rig.Engine.Node.GetBelow<BonusTileManager>()!;
        rig.Start(PlayRig.Notes(60));
        var stars = StarCrownManager.Instance.pointToNextStar;
        manager.cacheIndexRandom.Count.ShouldBe(3);
        // Section i runs from its own star's tile to the one before the next star, so each box
        // must lie inside its own section.
        for (var i = 0; i < 3; i++) manager.cacheIndexRandom[i].ShouldBeInRange(stars[i], stars[i + 1] - 1);

        var taken = 0;
        while (rig.Ends.Count == 0)
        {
            rig.Stage.Frames();
            foreach (var box in manager.tileBonus)
            {
                // A box is left alone until it is two units below the line or lower.
                if (!box.isSetup || box.Node.Position.Y > rig.Engine.perfectLine!.Position.Y - 2) continue;
                // The tap wants a place relative to the camera, while the node's position is in
                // the world.
                var x = box.Node.Position.X - rig.Engine.cam!.Node.Position.X;
                var tile = box.tileFocus;
                rig.TapAt(rig.Clock, x, rig.LineY);
                rig.PlayFor(0.1);
                // It may stand beside the next one already.
                box.tileFocus.ShouldNotBe(tile);
                taken++;
            }
        }
        (taken, Counter.bonusTileHit, manager.currBonusIndex).ShouldBe((3, 3, 3));
        manager.uiCounter.IsOn.ShouldBeTrue();
    }

    [Fact]
    public void OnlyNormalPlayHasBoxes()
    {
        using var rig = new PlayRig();
        GlobalService.Instance.playmode = GAME_PLAY_MODE.ONLINE;
        rig.Start(PlayRig.Notes(60));
        rig.Engine.Node.GetBelow<BonusTileManager>()!.isActiveBonusBox.ShouldBeFalse();
    }

    [Theory]
    [InlineData("coin", 7, 0)]
    [InlineData("diamond", 0, 7)]
    [InlineData("stone", 0, 0)]
    public void AfterTheLastNoteBonusTilesComeAndTheRoundWaitsForThem(string type, int coins, int diamonds)
    {
        // Must come first, or rows left by an earlier test would be counted.
        EndLoopBonusControl.Reset();
        using var rig = new PlayRig();
        // The experiment has to be entered before the start, because the rows are already laid out
        // right after it.
        AbTests.Enter(ABName.AB_COIN_FEELING, $$"""{"enable":false,"bonus_type":"{{type}}","number":7}""");
        var bonus = rig.Engine.Node.GetBelow<EndLoopBonusControl>()!;
        rig.Engine.isAutoplay = true;
        List<NoteData> notes = PlayRig.Notes(20);
        List<RunMoment> told = [];
        void Note(SongRun run) => told.Add(run.Moment);
        SongRun.Reached += Note;
        rig.Start(notes, 13);
        // Each entry is the number of tiles in one row, so the sum is the configured number.
        bonus.tilePosition.Sum().ShouldBe(7);
        rig.PlayTo(13.9);
        bonus.IsActiveBonusTime.ShouldBeTrue();
        // The first row is due two seconds after the last note, at 11.5 s.
        Counter.coin_collected.ShouldBeLessThan(7);
        while (rig.Ends.Count == 0 && rig.Clock < 30) rig.Stage.Frames();
        (Counter.coin_collected, Counter.diamond_collected).ShouldBe((coins, diamonds));
        (bonus.IsActiveBonusTime, bonus.Shown.Count, rig.Ends.Count).ShouldBe((false, 0, 1));
        SongRun.Reached -= Note;
        // A type that is neither coin nor diamond still brings its rows and holds up the end, but
        // nothing is gained, so BonusTaken is never told.
        told.ShouldBe(coins + diamonds > 0
            ? [RunMoment.Ready, RunMoment.BonusSeen, RunMoment.BonusTaken, RunMoment.PlayedAWhile, RunMoment.BonusOver]
            : [RunMoment.Ready, RunMoment.BonusSeen, RunMoment.PlayedAWhile, RunMoment.BonusOver]);
        EndLoopBonusControl.Reset();
    }

    [Fact]
    public void RowsChangeTheirWidth()
    {
        EndLoopBonusControl.Reset();
        using var rig = new PlayRig();
        ConfigManager.Instance.configsFrb!.defaultConfig.endLoopBonusConfig = new EndLoopBonusConfig { enable = true, number = 200 };
        var bonus = rig.Engine.Node.GetBelow<EndLoopBonusControl>()!;
        // Lays out the rows directly; no song has to run for this.
        bonus.CheckAndInitBonusTiles();
        bonus.tilePosition.Sum().ShouldBe(200);
        // Stops before the last row, which may be as wide as the one above it.
        for (var i = 1; i < bonus.tilePosition.Count - 1; i++) bonus.tilePosition[i].ShouldNotBe(bonus.tilePosition[i - 1]);
        EndLoopBonusControl.Reset();
    }
}
