using Game.Config;
using Stage.Frame;
using Stage.Storage;

namespace Game.Profile;

// The server's clock: the last time that it told, and the real time since.
public partial class GlobalService
{
    private const string DAY_FORMAT = @"d\:hh\:mm\:ss";
    private const string HOUR_FORMAT = @"hh\:mm\:ss";

    // Offers in one region end by its clock, which knows no summer time here.
    private static readonly TimeSpan usOffset = TimeSpan.FromHours(-5);

    private DateTime utcTime = DateTime.UnixEpoch;
    private double realTimeSinceSync;
    private bool isGetTimeServer;

    /// <summary>Seconds by which a developer moves the server's clock on.</summary>
    public long secondCheatAdd;

    /// <summary>The server told its time. The clock still answers from before.</summary>
    public event Action? OnUpdateTimeServer;

    /// <summary>The device's clock and zone; tests set one of their own.</summary>
    internal TimeProvider Device { get; set; } = TimeProvider.System;

    private double SinceSync => Time.RealNow - realTimeSinceSync;

    /// <summary>The server has told its time in this run.</summary>
    public bool CanGetTimeServer() => isGetTimeServer;

    public DateTime GetTimeLocal() => Device.GetLocalNow().DateTime;

    public DateTime GetYesterdayTimeLocal() => GetTimeLocal().AddDays(-1);

    /// <summary>The server's time, unless the local configuration trusts the device.</summary>
    public DateTime GetCurrentTime() => Config.ConfigManager.Instance.configs is { IS_SERVER_TIME: false } ? GetTimeLocal() : GetCurrentTimeServer();

    /// <summary>The server's time on the player's wall clock; the device's until the server told.</summary>
    public DateTime GetCurrentTimeServer() =>
        !isGetTimeServer || Preferences.GetInt(ProfileKeys.UseDeviceTime) == 1
            ? GetTimeLocal()
            : new DateTime(PlayerDataService.Instance.GetPlayerData().SyncLocalData.GetCurrentTime()).AddSeconds(SinceSync + secondCheatAdd);

    public DateTime GetCurrentUTCTime() => isGetTimeServer ? utcTime.AddSeconds(SinceSync) : Device.GetUtcNow().UtcDateTime;

    public DateTime GetCurrentServerTimeWithTimeZone() => GetCurrentUTCTime() + ZoneOffset();

    /// <summary>1970 until the server told: callers look at the year.</summary>
    public DateTime GetCurrentUSATimeServer() =>
        isGetTimeServer ? utcTime.AddSeconds(SinceSync + secondCheatAdd) + usOffset : DateTime.UnixEpoch;

    /// <summary>Takes the time from an answer of the server, in milliseconds since 1970; 0 for an answer without one.</summary>
    public void SaveCurrentTimeServer(long milliseconds)
    {
        if (milliseconds < 1) return;

        isGetTimeServer = true;
        OnUpdateTimeServer?.Invoke();
        PlayerDataService.Instance.SetCurrentGameTimeSyncData(UnixTimeToDateTime(milliseconds).Ticks);
        PlayerDataService.Instance.GetPlayerData().NeedSaveOnly();
        realTimeSinceSync = Time.RealNow;
    }

    /// <summary>Whole seconds, on the player's wall clock. The zone is asked for anew each time: it changes with summer and travel.</summary>
    public DateTime UnixTimeToDateTime(long milliseconds)
    {
        utcTime = DateTime.UnixEpoch.AddSeconds(milliseconds / 1000);
        var offset = (int)ZoneOffset().TotalSeconds;
        Preferences.SetInt(ProfileKeys.TimeZone, offset);
        return utcTime.AddSeconds(offset);
    }

    /// <summary>Writes the server's time into the profile; the clock counts on from there.</summary>
    public void RoutineSaveCurrentTime()
    {
        var now = GetCurrentTimeServer();
        if (isGetTimeServer)
        {
            (utcTime, realTimeSinceSync) = (GetCurrentUTCTime(), Time.RealNow);
            now = now.AddSeconds(-secondCheatAdd);
        }
        PlayerDataService.Instance.SetCurrentGameTimeSyncData(now.Ticks);
    }

    /// <summary>Notes the first start of each day.</summary>
    public void StoreUserFirstSessionTimeOfDay()
    {
        var now = TimeManager.Instance.GameTime;
        var stored = Preferences.GetText(ProfileKeys.FirstSessionOfDay);
        if (stored.Length == 0 || now.Date - (DateText.Read(stored) ?? GetTimeLocal()).Date >= TimeSpan.FromDays(1))
            Preferences.SetText(ProfileKeys.FirstSessionOfDay, DateText.Write(now));
    }

    public DateTime GetUserFirstSessionTimeOfDay() => DateText.Read(Preferences.GetText(ProfileKeys.FirstSessionOfDay)) ?? TimeManager.Instance.GameTime;

    /// <summary>The text of a countdown; zeros once the moment has passed.</summary>
    public string GetTimeText(TimeSpan span) =>
        span < TimeSpan.Zero ? TimeSpan.Zero.ToString(HOUR_FORMAT) : span.ToString(span.Days < 1 ? HOUR_FORMAT : DAY_FORMAT);

    private TimeSpan ZoneOffset() => Device.GetLocalNow().Offset;
}
