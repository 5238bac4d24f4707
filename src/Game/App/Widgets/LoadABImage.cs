using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows a picture of a bundle on the image beside it, once.</summary>
public sealed class LoadABImage : Component
{
    public string link { get; set; } = "";

    /// <summary>Keeps the picture for the next who asks.</summary>
    public bool cacheInMemory { get; set; }

    public Image? img { get; set; }

    internal static void Request<T>(string link, bool cacheInMemory, Action<T> use) where T : class
    {
        if (Resources2.Load_AssetBundle(link, use) is { } request && cacheInMemory)
            request.globalId = request.assetId;
    }

    protected override void Started() => Request<Sprite>(link, cacheInMemory, sprite =>
    {
        if (this.IsAlive())
            (img ?? Node.GetOrAdd<Image>()).Sprite = sprite;
    });
}
