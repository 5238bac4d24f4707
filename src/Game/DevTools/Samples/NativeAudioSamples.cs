/*
 * Compares two ways to play music, each with its own controls. The upper half loads a clip by
 * request into the sound control, and its status decides whether the playing buttons can be used.
 * The lower half opens files from the disk in the native player, among them the copy that a web
 * download left in the writable folder. The loads run as routines over several frames, while Draw
 * keeps showing the latest status. Hiding the panel mutes the source and closes the file.
 */
using System.Collections;
using Game.Services;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Tries how music plays on this machine: through a source of the stage, and through a player of files.</summary>
public sealed class NativeAudioSamples : ToolPanel
{
    /// <summary>
    /// The folder for downloads is relative to the writable folder, which FileUtilities puts before
    /// it.
    /// </summary>
    private const string Shipped = "samples/Firstsnow.mp3", Kept = "Data/", OnDisk = "test.mp3";

    private LoadingAudioStatus status = LoadingAudioStatus.None;
    private string textInfo = "", fromWeb = "";
    private float volume = 1, pitch = 1;
    private bool isPause, keepsTone;

    public override string Title => "Sound";

    private static ZelSoundControl Sound => ZelSoundControl.Instance;

    private static ZelNativeAudio Player => ZelNativeAudio.Instance;

    public override void Draw(Gui gui)
    {
        gui.Heading("A source: " + status);
        gui.Columns(2);
        if (gui.Button("Shipped music")) LoadFileFromAssetSteam();
        if (gui.Button("Music from the web")) Async.Api.Run(LoadFileFromInternet());
        using (Layout.GUIEnabled(gui, status == LoadingAudioStatus.Load_Success))
        {
            if (gui.Button("Play")) Play(0);
            if (gui.Button("Play from 10 s")) Play(10);
            // The flag turns over first and its new value is passed on, so the button's mark and
            // the request agree.
            if (gui.Button("Pause", isPause)) Sound.SetPause(isPause = !isPause);
            if (gui.Button("Stop")) Sound.StopSound();
        }
        gui.Columns(1);
        gui.Text($"{Sound.audioStatus}, {Sound.GetTimeInPlayNow():0.0} of {Sound.GetCurrentClipLength():0.0} s", Palette.QuietText);
        DrawPlayer(gui);
    }

    public override void Hidden()
    {
        // This only mutes the source, which runs on in silence. The player of files below does let
        // go of its file.
        Sound.StopSound();
        Player.ReleaseOldData();
    }

    private void DrawPlayer(Gui gui)
    {
        gui.Heading("The player of files");
        gui.Columns(3);
        if (gui.Button("Shipped music")) Start(Sound.LoadNativeMusicFromPath(Shipped));
        if (gui.Button(OnDisk)) Start(Player.LoadMusicPlayer(FileUtilities.GetWritablePath(OnDisk)));
        using (Layout.GUIEnabled(gui, fromWeb.Length > 0))
            if (gui.Button("That from the web")) LoadNative(fromWeb);
        // Asked after the buttons that open a file, so the controls wake in the same frame. If
        // "Let go" is pressed, the value stays true until the end of this Draw, and the player
        // then answers with its defaults, such as a length of 1 s.
        var isOpen = Player.IsLoadedSP();
        using (Layout.GUIEnabled(gui, isOpen))
        {
            if (gui.Button("Pause or go on")) Player.SetPlayOrPause(!Player.IsPlay());
            if (gui.Button("Info")) GetInfo();
            if (gui.Button("Let go")) Player.ReleaseOldData();
        }
        gui.Columns(1);
        if (textInfo.Length > 0) gui.Text(textInfo, Palette.QuietText);
        if (!isOpen) return;
        if (gui.Slider("Volume", ref volume, 0, 1)) Player.ChangeVolume(volume);
        if (gui.Slider("Speed", ref pitch, 0.5f, 2)) Player.ChangePitch(pitch);
        if (gui.Toggle("Keep the tone", ref keepsTone)) Player.SetOnChangePitch(keepsTone);
        // The slider works in tenths of a second, but Seek wants milliseconds: 12.34 s is shown as
        // 12.3, and moving it to 15 seeks to 15000.
        var seekTo = MathF.Round(Player.GetCurrentTimeInClip(), 1);
        if (gui.Slider("Seconds", ref seekTo, 0, Player.GetClipLength())) Player.Seek(seekTo * 1000);
    }

    private void Play(double from)
    {
        isPause = false;
        Sound.PlaySound(from, 1, 1);
    }

    private void LoadFileFromAssetSteam()
    {
        (isPause, status) = (false, LoadingAudioStatus.Load_StreamingAsset);
        // The file is on the disk already, so no copy is kept. It still takes the same way as a
        // download, by a file address.
        Async.Api.Run(DownloadAndCacheFile("file://" + Resources.PathOf(Shipped), isUseCache: false));
    }

    private IEnumerator LoadFileFromInternet()
    {
        (isPause, status) = (false, LoadingAudioStatus.Load_FromInternet);
        var server = OwnServer.Address();
        // The result can be read only once the request for the address is done.
        yield return server;
        var url = Settings.Get("TestMusicUrl", server.Result + "song/BurnInMe.mp3");
        yield return DownloadAndCacheFile(url, isUseCache: true);
        // Set after a success only, which wakes the button that opens the kept copy in the player
        // of files.
        if (status == LoadingAudioStatus.Load_Success) fromWeb = url;
    }

    private IEnumerator DownloadAndCacheFile(string url, bool isUseCache)
    {
        // Only the last part of the address names the copy: "song/BurnInMe.mp3" becomes
        // "Data/BurnInMe.mp3". Addresses that end alike share one copy.
        var cache = Kept + Path.GetFileName(url);
        var isKept = isUseCache && FileUtilities.IsFileExist(cache);
        using var request = new WWW(isKept ? "file://" + FileUtilities.GetWritablePath(cache) : url, WWWType.Bytes);
        yield return request;
        // An error is only logged here. Whether the load succeeded is decided by the clip alone.
        if (request.error is { Length: > 0 } error) LogV2.LogError(error);
        var clip = request.GetAudioClip();
        // An error page would come back at each further try.
        if (clip != null && isUseCache && !isKept) FileUtilities.SaveFile(request.bytes!, cache);
        if (clip != null) Sound.LoadAudioClip(clip);
        status = clip != null ? LoadingAudioStatus.Load_Success : LoadingAudioStatus.Load_Fail;
    }

    /// <summary>Plays what was kept of a download.</summary>
    private void LoadNative(string url)
    {
        // Must build the same name as DownloadAndCacheFile, or the kept copy is not found.
        var isLoaded = Sound.LoadNativeFromPersistentPath(FileUtilities.GetWritablePath(Kept + Path.GetFileName(url)));
        status = isLoaded ? LoadingAudioStatus.Load_Success : LoadingAudioStatus.Load_Fail;
        Start(isLoaded);
    }

    /// <summary>
    /// Sets both sliders back to 1 and starts a file that was opened. Otherwise it shows the path
    /// where a developer can put music of their own. Init may be called each time, as it reports
    /// only once.
    /// </summary>
    private void Start(bool isLoaded)
    {
        Player.Init();
        (volume, pitch, textInfo) = (1, 1, isLoaded ? "" : $"No music to play. Yours can be {FileUtilities.GetWritablePath(OnDisk)}");
        if (isLoaded) Player.PlayAtPostion(0, volume, pitch);
    }

    private void GetInfo()
    {
        textInfo = $"Info:{Player.GetCurrentTimeInClip() * 1000:0},{Player.GetCurrentVolume()},{Player.IsPlay()}";
        LogV2.Log(textInfo);
    }
}
