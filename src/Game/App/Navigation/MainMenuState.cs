namespace Game.App;

/// <summary>Which bars of the menu layer show.</summary>
public enum MainMenuState
{
    HideAll = 0,
    ShowTopBar = 1,
    ShowBottomBar = 2,
    ShowAll = 3,
    None = 4,
    HideTopBar = 5,
}
