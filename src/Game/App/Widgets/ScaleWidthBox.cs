using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Keeps the box of an image at a multiple of its picture's own size.</summary>
public sealed class ScaleWidthBox : Component
{
    public float x { get; set; } = 1;

    public float y { get; set; } = 1;

    protected override void Update()
    {
        if (Get<Image>() is { Sprite: { } sprite } image)
            image.Box.Size = sprite.Size * new Vector2(x, y);
    }
}
