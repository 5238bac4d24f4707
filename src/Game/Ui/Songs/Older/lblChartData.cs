namespace Game.Ui.Songs;

/// <summary>A label row of the weekly chart: the one above the songs, or the one below.</summary>
public sealed record lblChartData(bool top);
