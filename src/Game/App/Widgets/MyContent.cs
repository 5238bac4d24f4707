using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Stacks the children that are on, from the top down, and makes the content as high as they need.</summary>
public sealed class MyContent : Component
{
    /// <summary>The gap after each child.</summary>
    public int pading { get; set; } = 10;

    public Box? rectContent { get; set; }

    public void RefeshUI()
    {
        var height = 0f;
        foreach (var child in Node.Children.Where(child => child.IsOn))
        {
            var box = child.Box();
            child.LocalPosition = new Vector3(child.LocalPosition.X, -height - box.Height / 2, 0);
            height += box.Height + pading;
        }
        rectContent?.Height = height;
    }
}
