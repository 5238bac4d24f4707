namespace Game.Services;

/// <summary>A counting service. The game has none.</summary>
public interface ICountly : IAnalytics;
