using Game.Config;
using Game.Profile;
using Stage;
using Stage.Sound;
using Stage.Storage;
using Stage.Tweens;

namespace Game.Music;

// The music of the menus: the song last played, or its preview, in a loop.
public sealed partial class MenuMusic
{
    private const string PLAY_BG_SOUND_ID = "Async_Play_BG_Sound";
    private const string ABTEST_DATA_PREVIEW = "preview";
    private const string soundSetting = "soundbackground";

    private bool mute;
    private bool stopping;
    private bool volumForceMute;
    private float forceVolume = 0.5f;
    private Clip? abtestClip;
    private ConfigSongDataItem? abtestWantLoading;

    /// <summary>The song chosen as music.</summary>
    public ConfigSongDataItem? abtestSongClipBg { get; private set; }

    private float MusicVolume => volumForceMute ? 0 : forceVolume;

    /// <summary>Starts the song's music (the current song's without one) after some seconds, unless the player switched music off.</summary>
    public void PlayBGwithCache(ConfigSongDataItem? song, float delay)
    {
        if (InIntro)
            return;

        mute = Preferences.GetInt(soundSetting, 1) == 0;
        if (!mute)
            PlayBG(song, delay);
    }

    /// <summary>The same, whatever the player's setting. A newer call replaces the pending one.</summary>
    public void PlayBG(ConfigSongDataItem? song, float delay)
    {
        if (!InIntro && !ScreenInFront.IsGame)
            Async.Call(() => PlayDelayBG(song), delay, PLAY_BG_SOUND_ID);
    }

    public void KillDelayBG() => Async.Kill(PLAY_BG_SOUND_ID);

    /// <summary>Chooses the clip for the song and starts it now.</summary>
    public void PlayDelayBG(ConfigSongDataItem? song)
    {
        if (previewAu.IsPlaying)
            return;

        song ??= GlobalService.IsInstanceValid() ? GlobalService.Instance.CurrentSongPlay : null;
        if (song is null)
        {
            if ((introSong ?? SoundBank.Get("introSong")) is { } intro)
                PlayBGWithSong(intro);

            return;
        }

        abtestSongClipBg = song;
        if (abtestClip is { } loaded && loaded.Name == song.songName)
        {
            PlayBGWithSong(loaded);
        }
        else
        {
            abtestWantLoading = song;
            var isPreviewWanted = !string.IsNullOrEmpty(song.urlPreview) &&
                AbtestController.Instance.GetDataOptionAb(ABName.AB_REPLACE_BG_MUSIC) == ABTEST_DATA_PREVIEW;
            if (!isPreviewWanted)
            {
                PlayWithFullSong(song);
            }
            else if (PlaySongPreviewManager.IsInstanceValid())
            {
                PlaySongPreviewManager.Instance.PlayPreview(song, OnMusicPreviewLoaded, OnMusicPreviewFailed);
            }
            else
            {
                PlayWithFullSong(song);
                return;
            }
        }

        PlaySongPreviewManager.Instance.SetID(song.id, song.troveID);
        MessageBus.Annouce(MessageBusType.OnPlayPreview);
    }

    /// <summary>Loads the song's whole recording, from this machine if it is there, and plays it if it is still wanted then.</summary>
    public void PlayWithFullSong(ConfigSongDataItem song) => LoadSong(song, 5, 2, clip =>
    {
        if (clip is null)
            Log.Warning("sound", "cannot load clip: " + song.songName);
        else if (song == abtestWantLoading)
            TakeMusic(song, clip);
        else
            Log.Warning("sound", "trying to load complete another song: " + song.songName);
    });

    public void PlayBGWithSong(Clip clip)
    {
        if (!stopping && !mute && !IsSafeMode && !IsInGamePlay && !previewAu.IsPlaying)
            PlayLoop(bgAu, clip, MusicVolume);
    }

    /// <summary>Stops music and preview, at once or in a second.</summary>
    public void StopBG(bool isStop, bool fade)
    {
        KillDelayBG();
        previewAu.Stop();
        Tween.Stop(bgAu);
        stopping = fade && bgAu.IsPlaying;
        if (stopping)
            Fade(bgAu, 0, 1).OnDone(EndMusic);
        else
            EndMusic();
    }

    public void MuteBGSound(bool onMute)
    {
        if (onMute == mute)
            return;

        mute = onMute;
        Tween.Stop(bgAu, complete: true);
        if (onMute)
            StopBG(isStop: true, fade: true);
        else
            PlayBG(null, 0);
    }

    /// <summary>Starts the music anew.</summary>
    public void ResetBGMusic()
    {
        if (bgAu.Clip is null)
            return;

        if (abtestWantLoading == GlobalService.Instance.CurrentSongPlay)
            bgAu.Play();
        else
            PlayDelayBG(null);
    }

    public void SetVolumBGmusic(float volume, bool forceMute)
    {
        StopFade();
        bgAu.Volume = previewAu.Volume = mute || IsInGamePlay ? 0 : volume;
        volumForceMute = forceMute;
    }

    /// <summary>Moves the music to a volume; preview and effects take it at once. Music starts at <paramref name="forceV"/> from now on.</summary>
    public void FadeVolumeBGMusic(float volume, float duration, bool forceMute, float forceV)
    {
        if (mute || IsInGamePlay)
            return;

        StopFade();
        Fade(bgAu, volume, duration);
        AudioEffectManager.Instance.SetVolumeEffect(volume);
        previewAu.Volume = volume;
        volumForceMute = forceMute;
        forceVolume = forceV;
    }

    /// <summary>A fade-out that is broken off must not leave the music waiting for its end.</summary>
    private void StopFade()
    {
        Tween.Stop(bgAu);
        stopping = false;
    }

    private void EndMusic()
    {
        bgAu.Stop();
        bgAu.Volume = 0;
        stopping = false;
    }

    private void TakeMusic(ConfigSongDataItem song, Clip clip)
    {
        clip.Name = song.songName;
        abtestClip = clip;
        PlayBGWithSong(clip);
    }

    private void OnMusicPreviewLoaded(ConfigSongDataItem song, Clip? clip)
    {
        if (clip is null)
            OnMusicPreviewFailed(song);
        else if (song == abtestWantLoading)
            TakeMusic(song, clip);
    }

    private void OnMusicPreviewFailed(ConfigSongDataItem? song)
    {
        if (song is null)
        {
            abtestClip = null;
            abtestWantLoading = null;
            return;
        }

        abtestSongClipBg = song;
        PlayWithFullSong(song);
    }

    /// <summary>Gives null when the recording cannot be had. One that was downloaded stays on this machine.</summary>
    private static void LoadSong(ConfigSongDataItem song, float patience, int retries, Action<Clip?> loaded)
    {
        var url = song.urlAudioFile;
        var isLocal = false;
        GlobalService.Instance.CheckCachedData(song.GetAudioFileName(), (int)song.versionAudioFile, ref url, ref isLocal);

        DownloadFileUtil.Instance.OnDownloadFile2<Clip>(url, (request, _) =>
        {
            if (request is null)
                Log.Warning("sound", "Fail To downloaded from server");
            else if (!isLocal)
                FileUtilities.SaveFile(request.bytes!, song.GetAudioFileName());

            loaded(request?.GetAudioClip());
            request?.Dispose();
        }, secondTimeout: patience, maxRetry: retries);
    }
}
