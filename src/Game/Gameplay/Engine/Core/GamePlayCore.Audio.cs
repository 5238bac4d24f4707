using Game.Config;
using Stage.Device;
using Stage.Sound;
using Stage.Storage;
using Stage.Tweens;

namespace Game.Gameplay.Engine;

// The recording: where it starts, how long it lasts, and how it finds its place again after a pause.
public sealed partial class GamePlayCore
{
    /// <summary>A recording this much longer than its chart holds the song twice.</summary>
    private const float PlayedTwice = 15;

    /// <summary>The last note is seen to its end, and a little longer.</summary>
    private const float LastLook = 0.25f;

    public float currentAudioLength;
    public float endLoopTime;

    /// <summary>How far the sound runs ahead of the tiles, in seconds of the recording.</summary>
    public float delaySync;

    /// <summary>When the sound starts; the largest number once it has.</summary>
    public float playAudioPoint;
    public bool needSyncAudio;

    private float audioStart, leastLength;
    private MixerGroup? group;

    /// <summary>Something follows the last note, so the round lasts at least this long.</summary>
    internal void PlayOnUntil(float seconds) => leastLength = Math.Max(leastLength, seconds);

    public float GetAudioLength() => (float)(source?.Clip?.Length ?? 0);

    /// <summary>The recording's place, in seconds of play.</summary>
    public float GetAudioTime() => (float)(source?.Time ?? 0) / CurrentScale;

    public void SetAudioVolume(float volume)
    {
        if (source != null) source.Volume = volume;
    }

    public void SetAudioTime(float time)
    {
        source!.Time = time;
        OnAudioSeek(time);
    }

    /// <summary>Puts the clock on the time of a tile that is pressed to go on, and the sound where it belongs.</summary>
    public void SyncAudioTime(TileBase? tile)
    {
        if (source?.Clip == null) return;
        LogV2.Log($"GamePlayCore => SyncAudioTime: {needSyncAudio}");
        LogV2.Log($"GamePlayCore => source.time: {source.Time}");
        if (source.Time > 0 && !needSyncAudio) return;

        if (tile != null) ReCaculateSync(tile);
        accumulatedDeltaTimeCurrentLoop = elapsedTime;
        SetAudioTime((float)AudioAt(playTime));
        needSyncAudio = false;
    }

    /// <summary>The clock leaps to a tile's time, and the lanes glide there.</summary>
    public void ReCaculateSync(TileBase tile)
    {
        if (tile.noteData == null) return;
        SetClock(tile.noteData.timeAppearScaleApplied / CurrentScale);
        BringToLine(tile);
    }

    /// <summary>The music fades away by itself; the lanes stop now.</summary>
    public void FadeOutMusicAndForcePause()
    {
        run.Enter(RunState.Ended, "faded out");
        Tween.Number(1, 0, 10, SetAudioVolume, this);
    }

    private void PrepareAudio()
    {
        var song = IsUsedSongHaveStartEndTime ? Song : null;
        audioStart = song?.startTime ?? 0;
        delaySync = song != null ? 0
            : Headphones.ArePlugged ? Preferences.GetFloat(GameConsts.HEADSET_SYNC, GameConsts.HEADSET_SYNC_VAL)
            : Preferences.GetFloat(GameConsts.NORMAL_SYNC, GameConsts.NORMAL_SYNC_VAL);

        source!.Stop();
        source.Speed = CurrentScale;
        source.Volume = 1;
        isHeard = false;
        LogV2.Log($"StartTime 1st note: {AudioAt(0)}");
        CorrectPitch();

        var length = (song is { endTime: > 0 } ? song.endTime : GetAudioLength()) - audioStart;
        var last = curListNote![^1];
        var chartEnd = last.timeAppearScaleApplied + last.durationScaleApplied;
        if (length > chartEnd + PlayedTwice && length / 2 >= chartEnd) length /= 2;
        currentAudioLength = length / CurrentScale;
        leastLength = Math.Min(length, chartEnd + LastLook) / CurrentScale;
    }

    private void PlayAudioFirstNote()
    {
        playAudioPoint = float.MaxValue;
        PlayAudio();
        LogV2.Log($"Set time: {source!.Time}");
        source.Volume = isInSpectatorMode && !spectatorReady ? 0 : 1;
        OnAudioStart(0);
    }

    /// <summary>The source's speed raises the tone with the tempo; the mixer brings the tone back.</summary>
    private void CorrectPitch()
    {
        group ??= source!.Group ?? new MixerGroup("song");
        source!.Group = CurrentScale == 1 ? null : group;
        if (CurrentScale != 1) group.SetFloat(PITCH_1, 1 / CurrentScale);
    }
}
