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

    private readonly Queue<string> logs = [];

    public static string myDeviceId => SystemHelper.deviceUniqueID;

    public static bool isInWhiteList => ConfigManager.Instance.configsFrb?.remoteLogviewerWhiteList?.Contains(myDeviceId) == true;

    public static void Start()
    {
        if (isInWhiteList && SceneTree.Find<FirebaseDatabaseService>() == null) SceneTree.KeptScene.Add("RemoteLogs").Add<FirebaseDatabaseService>();
    }

    protected override void Enabled() => Log.Written += HandleLog;

    protected override void Disabled() => Log.Written -= HandleLog;

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Quitting) WriteRemoteLogs();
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

    private void WriteRemoteLogs()
    {
        string text;
        lock (logs) text = string.Join("\n\n", logs);
        using var packed = new MemoryStream();
        Lzma.Pack(Encoding.UTF8.GetBytes(text), packed);
        FirebaseStorageService.UploadRemoteLogs(myDeviceId, packed.ToArray(), null);
    }
}
