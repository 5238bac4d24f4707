namespace Game.LiveOps;

/// <summary>The reminder that a developer tries. It is planned with the others as soon as he turns away from the game, whatever they ask for.</summary>
public static class LocalPushManager
{
    private const int TestId = -1;

    internal static List<ZelNotificationData> toPushList { get; } = [];

    public static void GMPush(int minutes) => Add("demo notify", minutes: minutes);

    public static void GMPushSong(int songId) => Add("Test noti with song: " + songId, songId.ToString());

    public static void GMPushExtraInfo(string info) => Add("Test noti: " + info, info);

    public static void GMPushAction(string json) => Add("Test noti: " + json, action: json);

    public static void GMPushScreen(string name) => Add("Test noti open screen: " + name, "screen:" + name);

    private static void Add(string content, string info = "", string action = "", int minutes = 1)
    {
        if (Config.ConfigManager.Instance.configs is { ENABLE_LOCALPUSH: false }) return;
        toPushList.Clear();
        var reminder = new ZelNotificationData { title = "Chordara", content = content, extra_info = info, action_data = action };
        toPushList.Add(reminder.At(Profile.GlobalService.Instance.Device.GetLocalNow().DateTime.AddMinutes(minutes), TestId));
    }
}
