using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Makes the box as large as its text, its sprite or the layout in it wants to be.</summary>
public sealed class FitToContent : Component
{
    public bool Width { get; set; }

    public bool Height { get; set; } = true;

    internal bool Fits(int axis) => axis == 0 ? Width : Height;

    protected override void Enabled()
    {
        var box = Node.Box();
        box.Fit = this;
        Layouts.Mark(box);
    }

    protected override void Disabled() => Node.Box().Fit = null;
}
