using Stage.Frame;

namespace Game.Tests.Profile;

/// <summary>A device whose clock runs with the test's frames, in a zone of the test's choice.</summary>
internal sealed class DeviceTime(DateTime localStart, double zoneHours = 0) : TimeProvider
{
    private readonly DateTimeOffset start = new(localStart, TimeSpan.FromHours(zoneHours));

    public TimeSpan Ahead { get; set; }

    public double ZoneHours { get; set; } = zoneHours;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(ZoneHours), "test", "test");

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime() + Ahead + TimeSpan.FromSeconds(Time.RealNow);
}
