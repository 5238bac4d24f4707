using Game.Config;
using Game.Profile;
using Stage.Sound;
using Stage.Tweens;

namespace Game.Music;

// Previews of songs, during which the music runs on in silence, and the music of the badge tab.
public sealed partial class MenuMusic
{
    private ConfigSongDataItem? currentSongPreview;

    public void PlayPreviewSong(Clip clip)
    {
        previewAu.Stop();
        StopFade();
        bgAu.Volume = 0;
        PlayLoop(previewAu, clip, previewAu.Volume);
    }

    /// <summary>Ends the preview; the music that ran on comes back after two seconds.</summary>
    public void StopPreviewSong()
    {
        if (!previewAu.IsPlaying)
            return;

        previewAu.Stop();
        Async.Call(WaitForPlayBGSong, 2);
    }

    /// <summary>Ends the preview and starts the current song's music after two seconds.</summary>
    public void ForceStopPreviewSong()
    {
        if (!previewAu.IsPlaying)
            return;

        previewAu.Stop();
        PlayBGwithCache(null, 2);
    }

    public void WaitForPlayBGSong()
    {
        if (mute || previewAu.IsPlaying || ScreenInFront.IsGame)
            return;

        bgAu.Volume = MusicVolume;
        if (!bgAu.IsPlaying)
            PlayBGwithCache(null, 0.75f);
    }

    public void TogglePlayPreview(bool isPlay) => FadeVolumeBGMusic(isPlay ? 1 : 0, 0.2f, forceMute: false, forceV: 0.5f);

    /// <summary>Entering the badge tab, its own music takes over; leaving it, the preview from before does.</summary>
    public void TogglePlayBGBadgeTab(bool isPlay)
    {
        var previews = PlaySongPreviewManager.Instance;
        if (isPlay)
        {
            currentSongPreview = ConfigManager.Instance.configSongData?.GetSongDataItemById(previews.idSongPlay);
            previews.StopPreview();
            if (SoundBank.Get("bgBadgeffect") is { } music)
                PlayBGWithSongBadge(music);

            return;
        }

        StopBGBadge();
        StopBG(isStop: true, fade: true);
        currentSongPreview ??= GlobalService.Instance.CurrentSongPlay;
        previews.PlayPreview(currentSongPreview);
    }

    public void PlayBGWithSongBadge(Clip clip)
    {
        if (IsInGamePlay)
            return;

        Tween.Stop(bgBadge);
        PlayLoop(bgBadge, clip, 0.8f);
    }

    public void StopBGBadge()
    {
        Tween.Stop(bgBadge);
        bgBadge.Stop();
        bgBadge.Volume = 0;
    }
}
