using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.App;

/// <summary>Shows a picture of a bundle in the world, once.</summary>
public sealed class LoadABSprite : Component
{
    public string link { get; set; } = "";

    public bool cacheInMemory { get; set; }

    public SpriteRenderer? sprite { get; set; }

    protected override void Started() => LoadABImage.Request<Sprite>(link, cacheInMemory, loaded =>
    {
        if (this.IsAlive())
            (sprite ?? Node.GetOrAdd<SpriteRenderer>()).Sprite = loaded;
    });
}
