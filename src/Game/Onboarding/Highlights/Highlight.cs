using Stage.Ui;

namespace Game.Onboarding;

/// <summary>What one highlight shows, and what follows from it.</summary>
public sealed class Highlight
{
    public required Box rect;

    /// <summary>The words stand beside this instead.</summary>
    public Box? targetTooltip;
    public required Words text;
    public TOOLTIPPOS pos = TOOLTIPPOS.TOP;
    public int fontSize = 30;

    /// <summary>Only the highlighted thing closes it, not a tap beside it.</summary>
    public bool lockBackgroundTouch;

    /// <summary>Seconds before it, and again each time something else is in front.</summary>
    public float delay;

    /// <summary>A tap in the hole presses the button, but does not run <see cref="onHighlightClick"/>.</summary>
    public bool dontNotifyHighlightCallback;
    public float unmaskScale = 1;
    public bool haveExit;

    /// <summary>At once, when the queue takes it.</summary>
    public Action? onAppend;
    public Action? onShow;
    public Action? onHighlightClick;
}
