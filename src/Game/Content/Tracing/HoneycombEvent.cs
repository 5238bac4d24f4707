namespace Game.Content;

/// <summary>One event on its way to telemetry.</summary>
public sealed record HoneycombEvent(string DataSetName, DateTimeOffset EventTime, Dictionary<string, object> Data);
