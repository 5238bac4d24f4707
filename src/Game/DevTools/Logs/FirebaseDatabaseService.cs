using System.Text;
using Game.Config;
using Game.Services;
using Stage;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>Keeps the last lines of the log on devices that the remote configuration names, and hands them in when the game is left.</summary>
public sealed class FirebaseDatabaseService : Component
{
    private const int MostLogs = 100;

    private static readonly TimeSpan longestFarewell = TimeSpan.FromSeconds(2);

    private readonly Queue<string> logs = [];

    /// <summary>As the tools show it to whoever asks for the logs.</summary>
    public static string myDeviceId => ZelSDK.GetService<IZelPassport>()?.ZEL_DEVICE_ID ?? "";

    public static bool isInWhiteList => ConfigManager.Instance.configsFrb?.remoteLogviewerWhiteList?.Contains(myDeviceId) == true;

    public static void Start()
    {
        if (isInWhiteList && SceneTree.Find<FirebaseDatabaseService>() == null) SceneTree.KeptScene.Add("RemoteLogs").Add<FirebaseDatabaseService>();
    }

    protected override void Enabled() => Log.Written += HandleLog;

    protected override void Disabled() => Log.Written -= HandleLog;

    protected override void Noticed(AppNotice notice)
    {
        if (notice is not (AppNotice.Paused or AppNotice.Quitting)) return;
        var upload = WriteRemoteLogs();
        // The program ends with this frame, whatever is still under way.
        if (notice == AppNotice.Quitting) upload.Wait(longestFarewell);
    }

    /// <summary>Other threads write too.</summary>
    private void HandleLog(LogLine line)
    {
        if (line.Level == Stage.LogLevel.Warning) return;
        lock (logs)
        {
            if (logs.Count >= MostLogs) logs.Dequeue();
            logs.Enqueue($"{line.Level} - {line.Text}\n{line.Trace}");
        }
    }

    private Task WriteRemoteLogs()
    {
        string text;
        lock (logs) text = string.Join("\n\n", logs);
        using var packed = new MemoryStream();
        Lzma.Pack(Encoding.UTF8.GetBytes(text), packed);
        return FirebaseStorageService.UploadRemoteLogs(myDeviceId, packed.ToArray());
    }
}
