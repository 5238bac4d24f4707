namespace Game.Onboarding;

/// <summary>Somebody whose music a new player may like.</summary>
public sealed record SingerItemData(string name, string avatar);
