namespace Stage.Nodes;

/// <summary>What the system tells every component.</summary>
public enum AppNotice
{
    /// <summary>The window was minimised: nothing is seen any more.</summary>
    Paused,
    Resumed,
    FocusLost,
    FocusGained,
    LowMemory,
    Quitting,
}
