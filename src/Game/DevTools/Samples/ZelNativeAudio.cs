using Game.Analytics;
using Stage;
using Stage.Sound;

namespace Game.DevTools;

/// <summary>Plays one music file at a time from the disk, for developers who try the sound of a device. Times are in milliseconds where a name says so.</summary>
/// <remarks>What is asked of it while no file is open changes nothing, and answers as a silent second of music would.</remarks>
public sealed class ZelNativeAudio : MonoSingleton<ZelNativeAudio>
{
    private readonly MixerGroup tone = new(nameof(ZelNativeAudio));
    private string fullFilePath = "";
    private AudioSource player = null!;
    private bool hasInited, keepsTone;
    private bool isLog = Config.ABTestManager.DeveloperFeatures;

    private bool isLoad => fullFilePath.Length > 0;

    public bool IsLoadedSP() => isLoad;

    public void SetActiveLog(bool isLog) => this.isLog = isLog;

    /// <summary>Reports, once, how the device plays.</summary>
    public void Init()
    {
        if (hasInited) return;
        hasInited = true;
        var device = SoundDevice.Current;
        var (rate, buffer) = ($"{device.Rate}", $"{device.Latency * device.Rate:0}");
        ShowLog("Init() Audio Sample rate: " + rate, LogLevel.Log);
        ShowLog("Init() Audio Buffer size: " + buffer, LogLevel.Log);
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("event_audio_device_info", "sample_rate", rate, "buffer_size", buffer);
    }

    /// <summary>Opens a file. The one that is open already stays as it is.</summary>
    public bool LoadMusicPlayer(string filePath)
    {
        if (isLoad && filePath == fullFilePath)
        {
            ShowLog("LoadMusicPlayer() This song is already open: " + filePath, LogLevel.Log);
            return true;
        }
        ReleaseOldData();
        if (!File.Exists(filePath))
        {
            ShowLog("LoadMusicPlayer() File Not Exists: " + filePath, LogLevel.Error);
            return false;
        }
        try
        {
            player.Clip = Clip.Open(Path.GetFileName(filePath), File.ReadAllBytes(filePath));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or NotSupportedException)
        {
            ShowLog($"LoadMusicPlayer() {filePath} is no music: {e.Message}", LogLevel.Error);
            return false;
        }
        fullFilePath = filePath;
        ShowLog("LoadMusicPlayer() File Exists to get Native Audio: " + filePath, LogLevel.Log);
        return true;
    }

    /// <summary>Lets go of the file: nothing is open any more.</summary>
    public void ReleaseOldData()
    {
        player.Stop();
        (player.Clip, fullFilePath) = (null, "");
    }

    /// <summary>In seconds.</summary>
    public float GetClipLength() => IsOpen("GetClipLength()") ? (float)player.Clip!.Length : 1;

    public float GetCurrentVolume() => IsOpen("GetCurrentVolume()") ? player.Volume : 1;

    /// <summary>In seconds.</summary>
    public float GetCurrentTimeInClip() => IsOpen("GetCurrentTimeInClip()") ? (float)player.Time : 0;

    public bool IsPlay() => IsOpen("IsPlay()") && player.IsPlaying;

    public void SetPlayOrPause(bool isPlay)
    {
        if (!IsOpen("SetPlayOrPause")) return;
        if (isPlay) player.Play();
        else player.Pause();
    }

    public void PlayMuteAtStart() => PlayAtPostion(0, 0, 1);

    public void PlayAtPostion(long timeMS, float volume, float pitch)
    {
        if (!IsOpen("PlayAtPostion")) return;
        PlayChangePitchAndVolume(volume, pitch);
        player.Time = timeMS / 1000d;
        player.Play();
        LogV2.Log($"{timeMS}\t{volume}\t{pitch}");
    }

    public void ChangeVolume(float volume)
    {
        if (IsOpen("ChangeVolume", always: true)) player.Volume = volume;
    }

    public void ChangePitch(float pitch)
    {
        if (!IsOpen("ChangePitch")) return;
        player.Speed = pitch;
        SetOnChangePitch(keepsTone);
    }

    /// <summary>Keeps the tone of the music, however fast it plays, or lets it rise with the speed.</summary>
    public void SetOnChangePitch(bool onNoChange)
    {
        if (!IsOpen("SetOnChangePitch")) return;
        keepsTone = onNoChange;
        tone.SetFloat("pitch", keepsTone ? 1 / player.Speed : 1);
    }

    public void PlayChangePitchAndVolume(float volume, float pitch)
    {
        if (!IsOpen("PlayChangePitchAndVolume")) return;
        player.Volume = volume;
        ChangePitch(pitch);
    }

    /// <param name="seekTo">In milliseconds.</param>
    public void Seek(float seekTo)
    {
        if (IsOpen("Seek", always: true)) player.Time = seekTo / 1000;
    }

    protected override void Created() => player = Node.Add<AudioSource>(source => source.Group = tone);

    private bool IsOpen(string operation, bool always = false)
    {
        if (isLoad) return true;
        if (always) LogV2.LogWarning("No audio file is loaded");
        else ShowLog(operation + " Not load audio file by Native", LogLevel.Warning);
        return false;
    }

    private void ShowLog(string log, LogLevel level)
    {
        if (!isLog) return;
        if (level == LogLevel.Error) LogV2.LogError("ZelNativeAudio->" + log);
        else if (level == LogLevel.Warning) LogV2.LogWarning("ZelNativeAudio->" + log);
        else LogV2.Log("ZelNativeAudio->" + log);
    }
}
