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

    /// <summary>The system held the program up for over a second, as while the window is dragged. What runs in time should stop.</summary>
    HeldUp,
    Quitting,
}
