namespace Stage.Platform;

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>The key of the system's shortcuts: Control, and Command on a Mac.</summary>
    Command = 2,
    Alt = 4,
}
