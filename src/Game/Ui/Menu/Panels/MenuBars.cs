using Game.Kit;

namespace Game.Ui.Menu;

/// <summary>The room that the menu's bars take from every panel.</summary>
public static class MenuBars
{
    public const float Top = Header.Height, Bottom = TabBar.Height;
}
