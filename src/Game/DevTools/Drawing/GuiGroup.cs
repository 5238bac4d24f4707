using System.Numerics;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Controls below or beside each other, in the order in which the pass asks for them.</summary>
internal sealed class GuiGroup : GuiControl
{
    private const float Gap = 12;

    private readonly List<GuiControl> controls = [];
    private bool isLine, isLaid;

    public int Count { get; private set; }

    /// <summary>Below each other in a line of their own each, or all in one.</summary>
    public GuiGroup Start(bool isLine)
    {
        Count = 0;
        if (isLaid) return this;
        (this.isLine, isLaid) = (isLine, true);
        if (isLine) Box.With<HorizontalLayout>(static line => (line.Width, line.Spacing, line.Align) = (LayoutSize.Fill, Gap, Anchor.Left));
        else Box.With<VerticalLayout>(static lines => (lines.Width, lines.Spacing) = (LayoutSize.Fill, Gap));
        Box.With<FitToContent>();
        return this;
    }

    /// <summary>The control that stood here in the last pass, or a new one.</summary>
    /// <param name="share">Of the width of a line.</param>
    public T Take<T>(string key, float share = 1) where T : GuiControl, new()
    {
        var known = controls.FindIndex(Count, control => control.GetType() == typeof(T) && control.Key == key);
        if (known < 0)
        {
            var made = new T();
            made.Begin(Gui, key, Box);
            // Those in a line share its width, whatever they hold.
            if (isLine) made.Box.With<LayoutItem>(item => (item.Preferred, item.Share) = (new Vector2(0, -1), share));
            controls.Insert(Count, made);
        }
        else if (known > Count)
        {
            var moved = controls[known];
            controls.RemoveAt(known);
            controls.Insert(Count, moved);
        }
        var control = (T)controls[Count];
        if (control.Box.Node.SiblingIndex != Count) control.Box.Node.SiblingIndex = Count;
        Count++;
        return control;
    }

    /// <summary>Removes what this pass did not ask for.</summary>
    public void End()
    {
        for (var i = controls.Count - 1; i >= Count; i--)
        {
            controls[i].Box.Node.Destroy();
            controls.RemoveAt(i);
        }
    }

    protected override void Build()
    {
    }
}
