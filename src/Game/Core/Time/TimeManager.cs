using System.Collections;
using Stage.Frame;
using Stage.Routines;
using Stage.Storage;
using Stage.Web;

namespace Game.Core;

/// <summary>
/// The clock of everything that counts days: a base time, and the real time since it was taken. It runs on while the
/// game is paused. The base is the device's clock, with which it moves; <see cref="RequestTimeService"/> can take it from the web.
/// </summary>
public sealed class TimeManager : SingletonMono<TimeManager>
{
    private const string cheatKey = "isCheat_ForceUseSystemTime";
    private const float updateInterval = 60;
    private static readonly TimeSpan smallestMove = TimeSpan.FromSeconds(1);
    private static bool? usesSystemTime;

    private readonly GetTimeAPI[] getTimeAPIs = [new WorldTimeAPI(), new WorldTimeServer()];
    private int currentAPIIndex;
    private (DateTime Time, double Since) local = (DateTime.Now, Time.RealNow);
    private (DateTime Time, double Since) universal = (DateTime.UtcNow, Time.RealNow);
    private (DateTimeOffset Time, long Stamp) seen = (DateTimeOffset.Now, TimeProvider.System.GetTimestamp());
    private DateTime? lastDateCheck;

    /// <summary>A new day of the game began; with its time. Only <see cref="CheckDatePass"/> raises it.</summary>
    public event Action<TimeManager, DateTime>? OnNewDay;

    /// <summary>A developer's switch: the web is not asked.</summary>
    public static bool IsCheat_ForceUseSystemTime
    {
        get => usesSystemTime ??= Preferences.GetInt(cheatKey) == 1;
        set
        {
            usesSystemTime = value;
            Preferences.SetInt(cheatKey, value ? 1 : 0);
            Preferences.Flush();
        }
    }

    public DateTime GameTime
    {
        get => Now(local);
        set => local = (value, Time.RealNow);
    }

    public DateTime UtcGameTime
    {
        get => Now(universal);
        set => universal = (value, Time.RealNow);
    }

    /// <summary>The device's clock; tests set one of their own.</summary>
    internal TimeProvider Device { get; set; } = TimeProvider.System;

    /// <summary>The last millisecond of the current day.</summary>
    public DateTime GetEndOfDay() => GameTime.Date.AddDays(1).AddMilliseconds(-1);

    /// <summary>Takes the time from the web once a minute, for as long as it runs. A service that fails is followed by the next.</summary>
    public IEnumerator RequestTimeService()
    {
        while (true)
        {
            if (IsCheat_ForceUseSystemTime)
            {
                GameTime = DateTime.Now;
                lastDateCheck ??= GameTime.Date;
            }
            else
            {
                yield return Ask(getTimeAPIs[currentAPIIndex]);
            }

            yield return Wait.RealSeconds(updateInterval);
        }
    }

    /// <summary>Watches for the next day, for as long as it runs.</summary>
    public IEnumerator CheckDatePass()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (lastDateCheck is { } last && GameTime.Date > last)
            {
                lastDateCheck = GameTime.Date;
                OnNewDay?.Invoke(this, GameTime);
            }
        }
    }

    /// <summary>Real time stands still while the device sleeps, and knows nothing of a clock that is set: the bases follow both.</summary>
    protected override void Update()
    {
        var (before, now) = (seen, (Time: Device.GetLocalNow(), Stamp: Device.GetTimestamp()));
        seen = now;
        var passed = Device.GetElapsedTime(before.Stamp, now.Stamp);
        local.Time += MoveOf(now.Time.DateTime - before.Time.DateTime - passed);
        universal.Time += MoveOf(now.Time - before.Time - passed);
    }

    public void SwitchAPI() => currentAPIIndex = (currentAPIIndex + 1) % getTimeAPIs.Length;

    private static TimeSpan MoveOf(TimeSpan difference) => difference.Duration() < smallestMove ? TimeSpan.Zero : difference;

    private static DateTime Now((DateTime Time, double Since) taken) => taken.Time.AddSeconds(Time.RealNow - taken.Since);

    private IEnumerator Ask(GetTimeAPI service)
    {
        using var request = WebRequest.Get(service.GetAPI() ?? "").Send();
        yield return request.Finished;
        if (request.Error is { } error)
        {
            LogV2.LogError("TimeManager request error: " + error);
            SwitchAPI();
            yield break;
        }

        GameTime = service.HandleResponse(request.Text);
        UtcGameTime = GameTime.ToUniversalTime();
        lastDateCheck ??= GameTime.Date;
    }
}
