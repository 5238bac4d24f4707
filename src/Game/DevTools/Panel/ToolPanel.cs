namespace Game.DevTools;

/// <summary>One page of the developer tools. It keeps its state while another one shows.</summary>
public abstract class ToolPanel
{
    /// <summary>Its name in the list of panels, and its heading.</summary>
    public abstract string Title { get; }

    /// <summary>Says what stands there, and does what was asked for.</summary>
    public abstract void Draw(Gui gui);

    public virtual void Shown()
    {
    }

    public virtual void Hidden()
    {
    }
}
