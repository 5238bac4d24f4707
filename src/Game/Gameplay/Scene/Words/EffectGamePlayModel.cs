namespace Game.Gameplay.Scene;

/// <summary>The effects of one kind of hit, by name: "perfect_mode" or "cool_great_mode".</summary>
public sealed record EffectGamePlayModel(string key, List<EffectContent> effects);
