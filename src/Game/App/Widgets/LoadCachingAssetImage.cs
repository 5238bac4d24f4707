using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows a picture of the <see cref="CachingSpriteAsset"/> on the image beside it.</summary>
public sealed class LoadCachingAssetImage : Component
{
    public string guid { get; set; } = "";

    public Image? img { get; set; }

    /// <summary>Without the table the image stays as it is.</summary>
    public void LoadSprite()
    {
        if (CachingSpriteAsset.Api != null)
            (img ??= Node.GetOrAdd<Image>()).Sprite = CachingSpriteAsset.GetSprite(guid);
    }

    protected override void Started() => LoadSprite();
}
