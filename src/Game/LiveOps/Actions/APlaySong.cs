using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>Starts a song of the catalogue, from wherever the player is but in a song.</summary>
public class APlaySong : BaseAction<APlaySongData>
{
    protected ConfigSongDataItem? Song => SongOf(Param?.songID);

    public bool IsParamValid() => Song != null;

    internal static ConfigSongDataItem? SongOf(string? id)
    {
        var song = string.IsNullOrEmpty(id) ? null : ConfigManager.Instance.configSongData?.records.Find(it => it.IdToString == id);
        if (song == null) LogV2.LogError("[AS] not found song with id:" + id);
        return song;
    }

    protected override void Execute(APlaySongData? data, Action onSuccess, Action onFail)
    {
        if (Song is not { } song || NotificationDeepLink.IsInMiddleOfGame())
        {
            onFail();
            return;
        }
        ANavigate.CloseViews();
        GlobalService.Instance.SetSongToPlay(song, string.IsNullOrWhiteSpace(song.ActionPhase) ? "DEFAULT" : song.ActionPhase, GAME_PLAY_MODE.NORMAL, placement, "");
        SceneManager.Instance.OpenScene(Scenes.GamePlay);
        onSuccess();
    }

    protected override string Description() => "ap";
}
