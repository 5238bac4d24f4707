using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.TapDriven;

/// <summary>Lets the song sound only for as long as taps keep it going: each opens a window in the music, or makes the open one longer.</summary>
public sealed class ChordaraSoundControlSyncOp3 : Component
{
    private const float FastestSpeed = 3, FadeTime = 10;

    public bool isPlay;

    /// <summary>Seconds into the window, and its length.</summary>
    public float timePass, timeEnd;

    public float speed = -1, noteSpeed = -1;

    /// <summary>The song's length.</summary>
    public float timeClip;

    public float cacheTime;
    public NoteData? noteData;

    private static ChordaraNativeAudio Player => ChordaraNativeAudio.Instance;

    private static GameConfigModel Config => ConfigManager.Tuning;

    public void Setup()
    {
        isPlay = false;
        timePass = timeEnd = 0;
        ResetOnStart();
        timeClip = Player.GetClipLength();
    }

    public void ResetOnStart() => Player.PlayMuteAtStart();

    /// <param name="fromTime">The note's chart time.</param>
    /// <param name="timeKeepSong">For how long its tap keeps the music.</param>
    /// <param name="speed">The game's. The chart runs faster in some sections; the recording does not.</param>
    public void PlaySound(NoteData note, float fromTime, float timeKeepSong, float speed)
    {
        cacheTime = GetFormTime(fromTime);
        noteData = note;
        this.speed = Math.Min(speed, FastestSpeed);
        var before = noteSpeed;
        var next = note.speedBegin * this.speed;
        var isExtended = note.noteOrder != 0 || GoesOn(cacheTime);
        if (NoteBase.Field is { CacheForContinue: true } field)
        {
            field.CacheForContinue = false;
            isExtended = false;
        }

        noteSpeed = next;
        var left = isExtended ? (timeEnd - timePass) * before / next : 0;
        timeEnd = timeKeepSong / next + left;
        timePass = 0;
        isPlay = true;
        if (isExtended)
        {
            Player.PlayChangeSpeedAndVolume(1, this.speed);
            return;
        }
        LogV2.Log($"PlayAtPostion: time: {cacheTime} {this.speed}");
        Player.PlayAtPostion(cacheTime, 1, this.speed);
    }

    /// <summary>Ends the window in its time. The music plays on until something stops it.</summary>
    public void ProcessUpdate(float deltaTime)
    {
        if (!isPlay) return;
        timePass += deltaTime;
        var smooth = noteData is { isLastNote: true } ? 0 : Math.Max(Config.TIME_SMOOTH_END, Config.TIME_SMOOTH_END / noteSpeed);
        if (timePass >= timeEnd + smooth) isPlay = false;
    }

    public void ForceStopSound()
    {
        isPlay = false;
        Player.SetPlayOrPause(false);
        Player.SetVolume(0);
    }

    public void FadeOutMusic() => Tween.Number(1, 0, FadeTime, Player.SetVolume, this);

    public float GetTimeInPlayNow() => Player.GetCurrentTimeInClip();

    public float GetCurrentClipTime() => timeClip;

    public void PauseForTutorial()
    {
        ResetOnStart();
        NoteBase.Field.CacheForContinue = true;
    }

    public void SetTempo(float tempo) { }

    public void ChangeVolumForTutorial(float volume) { }

    public void PlayForTutorial() { }

    /// <summary>Chart time runs through the song's sections at their speeds; the recording does not.</summary>
    internal static float GetFormTime(float chartTime)
    {
        var song = GlobalService.Instance.CurrentSongPlay!;
        var (starts, speeds) = (song.SongTrackClip, song.SongTrackSpeed);
        if (starts.Count == 0 || speeds.Count < starts.Count) return chartTime;
        var time = 0f;
        var section = 0;
        for (; section + 1 < starts.Count && starts[section + 1] <= chartTime; section++)
            time += (starts[section + 1] - starts[section]) / speeds[section];
        return time + (chartTime - starts[section]) / speeds[section];
    }

    /// <summary>The open window ends about now, and the music is about where this note wants it.</summary>
    private bool GoesOn(float audioTime) =>
        isPlay && Math.Abs(GetTimeInPlayNow() - audioTime) <= Config.TIME_DELAY_INTERRUPT
        && Math.Abs(timeEnd - timePass) < Math.Max(Config.TIME_SMOOTH_BEGIN, Config.TIME_SMOOTH_BEGIN / noteSpeed);
}
