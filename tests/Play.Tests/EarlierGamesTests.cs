using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.TapDriven;
using Game.Results;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class EarlierGamesTests : IDisposable
{
    private const int Minuet = 5;

    private readonly SceneRig rig = new();

    private static MainGameSceneControllerSyncOp3 Scene => SceneTree.Find<MainGameSceneControllerSyncOp3>()!;

    private static TapDrivenGame Game => Scene.gamelogic;

    [Theory]
    [InlineData(EarlierEngine.Previous)]
    [InlineData(EarlierEngine.Oldest)]
    public void A_song_is_played_to_its_end_and_lost_in_the_next_round(EarlierEngine engine)
    {
        EarlierGames.Open(SceneRig.Song(Minuet), engine);
        rig.Until(() => SceneTree.Find<MainGameSceneControllerSyncOp3>() is { currentState: UIState.TransitioningToGamePlay }, "the song");
        rig.Seconds(1.5);
        GameConsts.isPlayAuto = true;
        Game.field.startObj.Press(null, 1, null);
        rig.Until(() => SongRun.Current.Stars == 3, "the third star", 120);
        SongRun.Current.TilesHit.ShouldBeGreaterThan(130);
        rig.Seconds(6);
        Game.CurrentState.ShouldBe(GameState.Playing, "a new round has begun");

        GameConsts.isPlayAuto = false;
        rig.Until(() => Game.CurrentState == GameState.GameOver, "the loss");
    }

    public void Dispose() => rig.Dispose();
}
