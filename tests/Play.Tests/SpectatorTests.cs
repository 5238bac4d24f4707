using Game.Config;
using Game.Gameplay.Engine;
using Game.Online;

namespace Game.Tests.Gameplay;

public sealed class SpectatorTests
{
    [Fact]
    public void ALostBattleGoesOnWithAnotherPlayersGame()
    {
        using var rig = new PlayRig();
        AbTests.Enter(ABName.AB_NEXT_EVOLUTION, """{"isUsingSpectator":true}""");
        var engine = rig.Engine;
        rig.Start(PlayRig.Notes(60));
        rig.PlayTo(4);
        engine.isEnded.ShouldBeTrue();
        var lostAt = engine.elapsedTime;
        var away = Stage.Frame.Time.RealNow - engine.timeDie;

        engine.StartSpectatorMode();
        engine.elapsedTime.ShouldBe(lostAt + (float)away, 0.02f);
        engine.inspectedPlayer = new ServerPlayerView { user_name = "Ada", score = 100 };
        engine.lastInspectedPlayerScore = 100;
        engine.StartFakeLoading(2, withSound: true);
        rig.PlayFor(1.9);
        (engine.spectatorReady, engine.source!.Volume).ShouldBe((false, 0));
        rig.PlayFor(0.2);
        (engine.spectatorReady, engine.source.Volume).ShouldBe((true, 1));
        engine.activeTiles.ShouldContain(tile => IsSeen(engine, tile));
        engine.endLoopTime.ShouldBe(0, 0.02f, "the next round begins when it does for those who still play");

        rig.Grades.Clear();
        engine.inspectedPlayer.score += 6;
        rig.PlayFor(0.5);
        rig.Grades.ShouldBe([HitPrecision.PERFECT], "the points that the other player won");
        Counter.score.ShouldBe(0);
        rig.Heard.ShouldBe(engine.elapsedTime + engine.delaySync, 0.005);
    }

    private static bool IsSeen(GamePlayCore engine, TileBase tile) =>
        engine.left!.Position.X < tile.Node.Position.X && tile.Node.Position.X < engine.right!.Position.X
        && engine.bottom!.Position.Y < tile.GetYTop() && tile.Node.Position.Y < engine.top!.Position.Y;
}
