using Stage.Ui;

namespace Game.DevTools;

/// <summary>What one call of a panel put on the screen. It stays as long as each pass asks for it again.</summary>
internal abstract class GuiControl
{
    /// <summary>The height of all that can be touched.</summary>
    protected const float Height = 88;

    protected const float Radius = 16, Inset = 20;

    private bool hasHappened;

    public Gui Gui { get; private set; } = null!;

    /// <summary>Tells controls of a kind apart, so that one that is written in stays the same when others come and go.</summary>
    public string Key { get; private set; } = "";

    public Box Box { get; private set; } = null!;

    public void Begin(Gui gui, string key, Box parent)
    {
        (Gui, Key) = (gui, key);
        Box = parent.AddBox(GetType().Name);
        Box.Height = Height;
        Build();
    }

    /// <summary>Whether somebody used it since the last pass. Only the first to ask hears of it.</summary>
    public bool TakeEvent()
    {
        var happened = hasHappened;
        hasHappened = false;
        // What comes of it shows at once.
        if (happened) Gui.Redraw();
        return happened;
    }

    protected abstract void Build();

    protected void Happen()
    {
        hasHappened = true;
        Gui.Redraw();
    }
}
