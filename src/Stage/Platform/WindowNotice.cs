namespace Stage.Platform;

/// <summary>What the system told the window, in the order in which it happened.</summary>
public enum WindowNotice
{
    Resized,
    FocusGained,
    FocusLost,
    Minimised,
    Restored,

    /// <summary>The system lost what the window showed, or shows it again.</summary>
    Uncovered,

    /// <summary>Something else lies over the whole window.</summary>
    Covered,
    QuitRequested,
    LowMemory,
}
