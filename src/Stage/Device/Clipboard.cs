namespace Stage.Device;

/// <summary>The text that the player copied. Without a window it is the program's own.</summary>
public static class Clipboard
{
    private static string own = "";
    private static Func<string> read = () => own;
    private static Action<string> write = text => own = text;

    public static string Text
    {
        get => read();
        set => write(value);
    }

    /// <summary>Called by the window, which alone can reach the system's clipboard.</summary>
    public static void Connect(Func<string> reader, Action<string> writer)
    {
        read = reader;
        write = writer;
    }
}
