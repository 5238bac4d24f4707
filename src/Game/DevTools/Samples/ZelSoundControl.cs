using Stage.Sound;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Plays the clip of the audio sample. It runs on in silence while it is stopped, so that the next start comes without delay.</summary>
public sealed class ZelSoundControl : MonoSingleton<ZelSoundControl>
{
    private const string Copied = "Zel_Native_";

    private AudioSource audioSource = null!;
    private Clip? mainClip;

    public ZelSoundStatus audioStatus { get; private set; } = ZelSoundStatus.UNKNOWN;

    public bool IsPlaying() => audioSource.IsPlaying;

    /// <summary>In seconds.</summary>
    public double GetTimeInPlayNow() => audioSource.Time;

    public double GetCurrentClipLength() => mainClip?.Length ?? 1;

    public void LoadAudioClip(Clip? clip)
    {
        audioSource.Clip = mainClip = clip;
        SetupForReduceLatency();
    }

    /// <summary>Opens a file of the writable folder in the other player, by its name alone. Of a shipped one a copy is made there first.</summary>
    public bool LoadNativeMusicFromPath(string path)
    {
        audioStatus = ZelSoundStatus.UNKNOWN;
        var name = Path.GetFileName(path);
        if (Resources.Exists(path) && !FileUtilities.IsFileExist(name = Copied + name)) FileUtilities.SaveFile(Resources.Bytes(path)!, name);
        return LoadNativeFromPersistentPath(FileUtilities.GetWritablePath(name));
    }

    public bool LoadNativeFromPersistentPath(string path)
    {
        if (!ZelNativeAudio.Instance.LoadMusicPlayer(path)) return false;
        audioStatus = ZelSoundStatus.READY;
        SetupForReduceLatency();
        return true;
    }

    public void PlaySound(double fromTime, float speed, float volume)
    {
        audioStatus = ZelSoundStatus.PLAYING;
        (audioSource.Speed, audioSource.Volume) = (speed, volume);
        if (!audioSource.IsPlaying) audioSource.Play();
        audioSource.Time = fromTime;
    }

    public void StopSound()
    {
        audioStatus = ZelSoundStatus.STOP;
        audioSource.Volume = 0;
    }

    public void SetPause(bool isPause)
    {
        if (isPause == !audioSource.IsPlaying) return;
        if (isPause) audioSource.Pause();
        else audioSource.Play();
    }

    protected override void Created() => audioSource = Add<AudioSource>();

    private void SetupForReduceLatency()
    {
        audioSource.Volume = 0;
        if (mainClip != null) audioSource.Play();
    }
}
