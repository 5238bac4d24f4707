namespace Stage.Platform;

/// <summary>What the system told the window, in the order in which it happened.</summary>
public enum WindowNotice
{
    Resized,
    FocusGained,
    FocusLost,
    Minimised,
    Restored,
    QuitRequested,
    LowMemory,
}
