using Game.Charts.OwnMusic;
using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>The platform's own player as the game sees it. Songs do not play through it, but others ask it for their length and place.</summary>
public sealed class ChordaraNativeAudio : MonoSingleton<ChordaraNativeAudio>
{
    private const float Unknown = 1e-15f;

    /// <summary>Makes sure that there is one.</summary>
    public void Init() { }

    /// <summary>A film has ended; nothing has to be started again.</summary>
    public void OnAVRestart() { }

    public void OpenAudio(string filePath) => SP.OpenAudio(filePath, 1);

    public void CloseAudio() => SP.CloseAudio();

    /// <summary>The song's seconds; never 0, since others divide by it.</summary>
    public float GetClipLength() =>
        SP.duration is > 0 and var length ? length
        : GlobalService.Instance.CurrentSongPlay?.Types_S == SongTypes.AUTO_GENERATED && AudioNoteGenerator.CurrentNoteData is { } chart ? chart.duration
        : Unknown;

    public float GetCurrentVolume() => SP.volume;

    public float GetCurrentTimeInClip() => SP.playingPosition;

    public bool IsPlay() => SP.isPlaying;

    public void SetPlayOrPause(bool isPlay) => SP.SetPlayPause(isPlay);

    /// <summary>Waits at the beginning of the song.</summary>
    public void PlayMuteAtStart()
    {
        SP.playingPosition = 0;
        SP.Pause();
    }

    public void PlayAtPostion(float second, float volume, float speed)
    {
        PlayChangeSpeedAndVolume(volume, speed);
        SP.playingPosition = second;
        SP.Play();
    }

    public void PlayChangeSpeedAndVolume(float volume, float speed)
    {
        SP.playingSpeed = speed;
        SP.volume = volume;
    }

    public void SetPlayingSpeed(float speed) => SP.playingSpeed = speed;

    /// <summary>Whether the pitch follows the speed.</summary>
    public void SetChangePitch(bool value) => SP.preservePitch = !value;

    public void SetVolume(float volume) => SP.volume = volume;

    public void Seek(float second) => SP.playingPosition = second;

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Resumed) SP.OnApplicationPause(notice == AppNotice.Paused);
    }
}
