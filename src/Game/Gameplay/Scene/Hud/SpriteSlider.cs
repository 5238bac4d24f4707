using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>A bar in the world that is filled from the left.</summary>
public sealed class SpriteSlider : Component
{
    private Glide value = new(0);
    private float shown = -1;

    /// <summary>A sliced picture whose pivot lies at its left end.</summary>
    public SpriteRenderer? fill;

    /// <summary>Sits at the end of the filled part.</summary>
    public Node? head;
    public float width = 1;

    /// <summary>The fill is never narrower than its round ends.</summary>
    public float leastWidth;

    /// <summary>From 0 to 1, where the bar is or is on its way to.</summary>
    public float Value => value.End;

    public float Shown => value.Now;

    public void Set(float to)
    {
        value.Set(to);
        shown = -1;
        Show();
    }

    public void MoveTo(float to, float seconds) => value.To(to, seconds);

    protected override void Enabled() => Show();

    protected override void Update() => Show();

    private void Show()
    {
        var now = value.Now;
        if (now == shown) return;
        shown = now;
        var end = Math.Max(leastWidth, width * now);
        if (fill != null)
        {
            fill.Size = new Vector2(end, fill.Size.Y);
            fill.Alpha = now > 0 ? 1 : 0;
            fill.Node.LocalPosition = new Vector3((end - width) / 2, 0, 0);
        }
        if (head != null) head.LocalPosition = new Vector3(end - width / 2, 0, 0);
    }
}
