using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.World;

/// <summary>Cuts what is drawn with <see cref="Drawn.Mask"/> by the shape of a sprite. Several masks add up.</summary>
public sealed class SpriteMask : Component
{
    private static readonly List<SpriteMask> live = [];

    public Sprite? Sprite { get; set; }

    protected override void Enabled() => live.Add(this);

    protected override void Disabled() => live.Remove(this);

    internal static void Begin(Painter painter, MaskUse use, in Matrix3x2 view, in Rect seen)
    {
        if (use == MaskUse.None) return;
        // Inside of masks only their own area can be seen: the smaller the layer, the cheaper.
        var area = seen;
        if (use == MaskUse.VisibleInside)
        {
            area = default;
            foreach (var mask in live)
                if (mask.Sprite is { } sprite) area = area.Joined(sprite.Bounds.Through(mask.Node.WorldMatrix));
            area = area.Common(seen);
        }
        painter.Transform = view;
        painter.PushLayer(area);
    }

    internal static void End(Painter painter, MaskUse use, in Matrix3x2 view)
    {
        if (use == MaskUse.None) return;
        painter.PushMask(use == MaskUse.VisibleOutside);
        foreach (var mask in live)
        {
            if (mask.Sprite is not { } sprite) continue;
            painter.Transform = mask.Node.WorldMatrix * view;
            painter.Sprite(sprite, sprite.Bounds, Tint.White);
        }
        painter.PopLayer();
        painter.PopLayer();
    }
}
