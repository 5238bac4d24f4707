namespace Game.Charts;

/// <summary>A chart cannot be made, for a reason that is reported as it stands.</summary>
sealed class ChartException(string message) : Exception(message);
