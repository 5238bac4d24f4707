namespace Stage.Platform;

/// <summary>What happened to a key.</summary>
public enum KeyPhase
{
    Down,

    /// <summary>The key is held and the system repeats it, which only writing wants.</summary>
    Repeat,
    Up,

    /// <summary>Finished text, only between <see cref="AppWindow.StartTextInput"/> and <see cref="AppWindow.StopTextInput"/>.</summary>
    Text,
}
