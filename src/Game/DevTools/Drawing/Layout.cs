using Stage.Drawing;

namespace Game.DevTools;

/// <summary>Holds for what is drawn until it is disposed of: <c>using (Layout.GUIEnabled(gui, isOpen)) gui.Field("Address", ref url);</c></summary>
public sealed class Layout : IDisposable
{
    private Action? restore;

    private Layout(Action restore) => this.restore = restore;

    /// <summary>Texts that name no colour have this one.</summary>
    public static Layout SetColor(Gui gui, Tint colour)
    {
        var before = gui.Colour;
        gui.Colour = colour;
        return new Layout(() => gui.Colour = before);
    }

    /// <summary>Off, nothing can be used.</summary>
    public static Layout GUIEnabled(Gui gui, bool isEnabled)
    {
        var before = gui.Enabling;
        gui.Enabling = isEnabled;
        return new Layout(() => gui.Enabling = before);
    }

    /// <summary>Controls share lines, so many a line.</summary>
    public static Layout Horizontal(Gui gui, int columns)
    {
        gui.Columns(columns);
        return new Layout(() => gui.Columns(1));
    }

    public void Dispose()
    {
        restore?.Invoke();
        restore = null;
    }
}
