namespace Game.App;

/// <summary>Shows views that lie over the others and leave them in use.</summary>
public sealed class OverlayViewCtrl : SVManager;
