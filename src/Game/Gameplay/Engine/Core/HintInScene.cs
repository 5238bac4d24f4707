namespace Game.Gameplay.Engine;

/// <summary>Where a loading screen leads, and so which hints suit it.</summary>
public enum HintInScene
{
    MENU = 0,
    MAINGAME = 1,
}
