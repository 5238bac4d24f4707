namespace Game.Gameplay.Engine.TapDriven;

/// <summary>The beach with lights under the fingers.</summary>
public sealed class SummerReskinThemesActionThemes : SummerActionPhaseThemes;
