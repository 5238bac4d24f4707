using Game.Profile;

namespace Game.LiveOps;

/// <summary>Starts a song that the player keeps.</summary>
public sealed class APlaySongAndUnlock : APlaySong
{
    protected override void Execute(APlaySongData? data, Action onSuccess, Action onFail)
    {
        base.Execute(data, onSuccess, onFail);
        PlayerDataService.Instance.GetPlayerData().SetUnlockMethod(Song, UNLOCK_METHOD.ACTION_REWARD_SONG);
        PlayerDataService.Instance.ForceSave(true);
    }
}
