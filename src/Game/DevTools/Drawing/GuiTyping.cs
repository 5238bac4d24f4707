namespace Game.DevTools;

/// <summary>What somebody did in a field since the last pass.</summary>
public enum GuiTyping
{
    None,
    Changed,

    /// <summary>Pressed Enter.</summary>
    Submitted,

    /// <summary>Went up to an earlier line.</summary>
    Earlier,

    Later,
}
