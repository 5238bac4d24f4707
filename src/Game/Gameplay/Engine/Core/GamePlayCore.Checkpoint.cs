using Game.Profile;

namespace Game.Gameplay.Engine;

// A song that starts with the stars of a saved checkpoint is played faster.
public sealed partial class GamePlayCore
{
    public bool StartSkipGameToCheckPoint(CheckpointDataModel? checkpoint, Action? callback)
    {
        if (checkpoint == null) return false;
        gamePlaySceneController?.HideBoosters();
        shield?.DeActiveBtnExit(false);
        IsSkipping = true;
        run.Enter(RunState.Rushing, "checkpoint");
        nextStar = checkpoint.star;
        nextLoop = currentLoop = checkpoint.star switch { 3 => 1, 5 => 2, 6 => 3, _ => 0 };
        firstOrderNode = 0;
        CurrentScale += (ChartedSong?.gameSpeedIncrease ?? 0) * currentLoop;

        if (SkipTileEffect.Instance is not { IsDestroyed: false } effect)
        {
            Begin();
            return true;
        }
        effect.OnCompleted = () =>
        {
            Begin();
            session?.Refresh();
            session?.Start("song_start_check_point");
        };
        UpdateScore(checkpoint);
        effect.Setup(3, 150, checkpoint.star, checkpoint.score, tileProvider, currentCameraSpeed, CurrentScale);
        // The rush has borrowed tiles that the song will need.
        tileProvider?.Prepare(noteDatas ?? [], MaxActiveTiles);
        effect.Play();
        return true;

        void UpdateScore(CheckpointDataModel checkpoint)
        {
            // The points of a checkpoint follow the chart, which may have changed since it was saved.
            var player = PlayerDataService.Instance;
            var score = player.GetTotalScoreAtStar(checkpoint.star, noteDatas ?? [], 1, currentCameraSpeed, tileSizeY);
            if (score == checkpoint.score) return;
            checkpoint.score = score;
            player.GetPlayerData().SaveSongCheckpoint(checkpoint.songId, score, checkpoint.star, true);
        }

        void Begin()
        {
            IsSkipping = false;
            callback?.Invoke();
            StartGame();
        }
    }
}
