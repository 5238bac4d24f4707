namespace Game.DevTools;

/// <summary>How much of the console hangs into the screen.</summary>
public enum ShowMode
{
    Hide = 0,
    Full = 1,

    /// <summary>Only its line.</summary>
    Compact = 2,
}
