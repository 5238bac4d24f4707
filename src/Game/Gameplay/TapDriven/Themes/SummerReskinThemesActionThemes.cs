namespace Game.Gameplay.TapDriven;

/// <summary>The beach with lights under the fingers.</summary>
public sealed class SummerReskinThemesActionThemes : SummerActionPhaseThemes;
