using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The flag at the bar's end: from there the next run of the song can start.
public sealed partial class StarCrownBar
{
    public List<CheckpointUI> checkpoints = [];

    /// <summary>Holds the flags. Songs without checkpoints hide it.</summary>
    public Node? checkpointGO;

    private void PlaceFlags()
    {
        if (checkpointGO == null) return;
        checkpointGO.IsOn = GamePlaySceneController.IsShowCheckpoint;
        var isRaised = GlobalService.Instance.CurrentSongPlay is { } song
            && PlayerDataService.Instance.GetPlayerData().HasSongCheckpoint(song.GetCorrectSongId());
        foreach (var flag in checkpoints) flag.Setup(isRaised ? CheckpointUI.Checkpoint : "");
    }

    private void RaiseFlags()
    {
        if (checkpointGO is not { IsOn: true } || !TileStartCheckPoint.IsEndLoopCheckpoint(currentStar)) return;
        foreach (var flag in checkpoints)
        {
            flag.PlayReachEffect();
            flag.PlayFlagEffect();
        }
    }
}
