using System.Globalization;

namespace Game.Analytics.QueryString;

/// <summary>Something that happened so many times.</summary>
/// <param name="Sum">What it was worth; left out where it has no worth.</param>
public sealed record Event(string Key, long Count = 1, double? Sum = null, IReadOnlyDictionary<string, string>? Segmentation = null)
{
    public long Timestamp { get; } = DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public string JSONSerialize() => $"{{\"key\":{QueryJson.Of(Key)},\"count\":{Count},\"timestamp\":{Timestamp}"
        + (Sum is { } sum ? ",\"sum\":" + sum.ToString("R", CultureInfo.InvariantCulture) : "")
        + (Segmentation is { Count: > 0 } ? ",\"segmentation\":" + QueryJson.Of(Segmentation) : "") + "}";
}
