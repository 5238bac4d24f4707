namespace Game.App;

/// <summary>The ways in which a view moves in or out.</summary>
public enum SVPosition
{
    Left = 0,
    Right = 1,
    Top = 2,
    Bottom = 3,
    ZoomIn = 4,
    ZoomOut = 5,
    FadeIn = 6,
    FadeOut = 7,
}
