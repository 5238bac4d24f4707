namespace Game.Gameplay.TapDriven;

/// <summary>The rock concert with lights under the fingers.</summary>
public sealed class RockReskinThemesActionThemes : RockThemesActionThemes;
