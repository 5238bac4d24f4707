using Game.Config;
using Game.Content;
using Game.Gameplay.Engine;
using Stage;
using Stage.Device;
using Stage.Sound;

namespace Game.Music;

// The song of the first screens. While it is awaited, no other music starts.
public sealed partial class MenuMusic
{
    private const string DEFAULT_INTRO_SONG_ID = "9bc83367-7f25-45b2-9602-a186ea17f7b9";
    private Clip? introSong;

    public bool InIntro;

    public void SetInIntro(bool value) => InIntro = value;

    public void PlaySoundIntro()
    {
        InIntro = true;
        KillDelayBG();
        ChordaraNativeAudio.Instance.Init();
        Async.Call(() =>
        {
            introSong ??= SoundBank.Get("introSong") ?? SoundBank.Get("bgEffect");
            InIntro = false;
            if (introSong is not null)
                PlayBGWithSong(introSong);
        }, 0.5f);
    }

    public void ResetIntro()
    {
        InIntro = false;
        StopBG(isStop: true, fade: true);
    }

    /// <summary>
    /// Fetches one of the intro songs that the remote configuration names: from the content service, or by the catalogue's
    /// address. The built-in music stands in for it.
    /// </summary>
    public void PreloadIntroSong()
    {
        InIntro = true;
        var ids = ConfigManager.Instance.configsFrb?.introSongIds ?? [];
        var id = ids.Count == 0 ? DEFAULT_INTRO_SONG_ID : ids[Random.Shared.Next(ids.Count)];
        if (!Reachability.IsOnline)
        {
            LoadIntroSong(id);
            return;
        }

        var service = TroveHelper.Instance;
        service.DownloadMp3(id, service.CurrentBGMContentId, error =>
        {
            Log.Error("sound", "xxx preview intro mp3 fail: " + error);
            InIntro = false;
            LoadIntroSong(id);
        }, static _ => { }, OnTroveIntroSuccess);
    }

    private void LoadIntroSong(string id)
    {
        var songs = ConfigManager.Instance.configSongData;
        if ((songs?.GetSongDataItemById(0, id) ?? songs?.GetSongDataItemById(0, DEFAULT_INTRO_SONG_ID)) is { } song)
            LoadSong(song, 10, 3, clip => introSong = clip ?? SoundBank.Get("bgEffect"));
        else
            introSong = SoundBank.Get("bgEffect");
    }
}
