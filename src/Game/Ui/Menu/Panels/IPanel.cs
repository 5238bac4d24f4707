namespace Game.Ui.Menu;

/// <summary>A component of a panel that wants to know when the player comes to it, and has a word on the back key.</summary>
public interface IPanel
{
    /// <summary>The panel begins to slide into sight; on the first time right after it was made.</summary>
    void OnPanelShown() { }

    void OnPanelHidden() { }

    /// <summary>True when the panel went back a step inside itself. Otherwise the menu returns to the map.</summary>
    bool OnPanelBack() => false;
}
