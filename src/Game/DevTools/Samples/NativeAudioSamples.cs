using System.Collections;
using Game.Services;
using Stage.Sound;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Tries how music plays on this machine: shipped, from the web, from the disk, and many short sounds at once.</summary>
public sealed class NativeAudioSamples : ToolPanel
{
    private const string Shipped = "samples/Firstsnow.mp3", Kept = "Data/", OnDisk = "test.mp3";

    private LoadingAudioStatus status = LoadingAudioStatus.None;
    private MultipleAudioSource? effects;
    private string textInfo = "";
    private bool isPause;

    public override string Title => "Sound";

    private static ZelSoundControl Sound => ZelSoundControl.Instance;

    public override void Draw(Gui gui)
    {
        gui.Text(status.ToString());
        gui.Columns(2);
        if (gui.Button("Shipped music")) LoadFileFromAssetSteam();
        if (gui.Button("Music from the web")) Async.Api.Run(LoadFileFromInternet());
        using (Layout.GUIEnabled(gui, status == LoadingAudioStatus.Load_Success))
        {
            if (gui.Button("Play")) Sound.PlaySound(0, 1, 1);
            if (gui.Button("Play from 10 s")) Sound.PlaySound(10, 1, 1);
            if (gui.Button("Pause", isPause)) Sound.SetPause(isPause = !isPause);
            if (gui.Button("Stop")) Sound.StopSound();
        }
        gui.Heading("The other player");
        gui.Columns(2);
        if (gui.Button("Play " + OnDisk)) LoadNativeAudio();
        if (gui.Button("Pause or go on")) ZelNativeAudio.Instance.SetPlayOrPause(!ZelNativeAudio.Instance.IsPlay());
        if (gui.Button("Info")) GetInfo();
        if (gui.Button("Let go")) ZelNativeAudio.Instance.ReleaseOldData();
        gui.Columns(1);
        gui.Text(textInfo, Palette.QuietText);
        if (gui.Button("A click, over what clicks already")) (effects ??= Sound.Add<MultipleAudioSource>()).PlayClip(Clip.Decode("click", Resources.Bytes("sounds/click.ogg")!));
    }

    public override void Hidden()
    {
        Sound.StopSound();
        ZelNativeAudio.Instance.ReleaseOldData();
    }

    private void LoadFileFromAssetSteam()
    {
        (isPause, status) = (false, LoadingAudioStatus.Load_StreamingAsset);
        Async.Api.Run(DownloadAndCacheFile("file://" + Resources.PathOf(Shipped), isUseCache: false));
    }

    private IEnumerator LoadFileFromInternet()
    {
        (isPause, status) = (false, LoadingAudioStatus.Load_FromInternet);
        var server = OwnServer.Address();
        yield return server;
        yield return DownloadAndCacheFile(Settings.Get("TestMusicUrl", server.Result + "song/BurnInMe.mp3"), isUseCache: true);
    }

    private IEnumerator DownloadAndCacheFile(string url, bool isUseCache)
    {
        var cache = Kept + Path.GetFileName(url);
        var isKept = isUseCache && FileUtilities.IsFileExist(cache);
        using var request = new WWW(isKept ? "file://" + FileUtilities.GetWritablePath(cache) : url, WWWType.Bytes);
        yield return request;
        if (request.error is { Length: > 0 } error) LogV2.LogError(error);
        else if (isUseCache && !isKept) FileUtilities.SaveFile(request.bytes!, cache);
        var clip = request.GetAudioClip();
        if (clip != null) Sound.LoadAudioClip(clip);
        status = clip != null ? LoadingAudioStatus.Load_Success : LoadingAudioStatus.Load_Fail;
    }

    private void LoadNativeAudio()
    {
        // Whoever has no music of his own there hears the shipped one.
        if (!FileUtilities.IsFileExist(OnDisk)) FileUtilities.SaveFile(Resources.Bytes(Shipped)!, OnDisk);
        if (Sound.LoadNativeMusicFromPath(OnDisk)) ZelNativeAudio.Instance.PlayAtPostion(0, 1, 1);
    }

    private void GetInfo()
    {
        var player = ZelNativeAudio.Instance;
        textInfo = $"Info:{player.GetCurrentTimeInClip() * 1000:0},{player.GetCurrentVolume()},{player.IsPlay()}";
        LogV2.Log(textInfo);
    }
}
