using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows a picture of the web on the image beside it. What arrives for an address that is no longer wanted is not shown.</summary>
public sealed class LoadWebImage : Component
{
    /// <summary>The address that is shown or on its way.</summary>
    public string link { get; set; } = "";

    public Image? img { get; set; }

    /// <summary>Shown while the picture is not there.</summary>
    public Sprite? defaultSprite { get; set; }

    /// <summary>Loads whenever it appears.</summary>
    public bool autoLoad { get; set; } = true;

    public Image GetImage() => img ??= Node.GetOrAdd<Image>();

    /// <summary>Fetches a picture into the device's cache, to be there at once later.</summary>
    public static void PreloadImage(string? link, Action<bool>? success = null)
    {
        if (string.IsNullOrWhiteSpace(link))
            success?.Invoke(false);
        else
            Resources2.Load_WebCache<Picture>(link, _ => success?.Invoke(true), _ => success?.Invoke(false));
    }

    /// <summary>Shows the picture of <see cref="link"/>.</summary>
    /// <param name="onLoadComplete">Called when it is there, or will not come.</param>
    public void Load(Action? onLoadComplete = null)
    {
        if (link.Length == 0)
        {
            onLoadComplete?.Invoke();
            return;
        }
        if (ImageFactory.Contains(link))
        {
            GetImage().Sprite = ImageFactory.GetWithoutCheck(link);
            onLoadComplete?.Invoke();
            return;
        }

        GetImage().Sprite = defaultSprite;
        var requested = link;
        Resources2.Load_WebCache<Picture>(requested, picture =>
        {
            var sprite = ImageFactory.TryGetSprite(requested, picture);
            if (link == requested && this.IsAlive())
                GetImage().Sprite = sprite;
            onLoadComplete?.Invoke();
        }, _ => onLoadComplete?.Invoke())!.globalId = requested;
    }

    /// <summary>Shows another address; nothing happens when it is the present one.</summary>
    public void UpdateImageURL(string? newLink, Action? onUpdateComplete = null)
    {
        if (newLink == link && link.Length > 0)
            onUpdateComplete?.Invoke();
        else
            ForceUpdateImgUrl(newLink, onUpdateComplete);
    }

    public void ForceUpdateImgUrl(string? newLink, Action? onUpdateComplete = null)
    {
        link = newLink ?? "";
        if (link.Length == 0)
            LoadDefaultImg();
        Load(onUpdateComplete);
    }

    public void LoadDefaultImg()
    {
        if (defaultSprite != null)
            GetImage().Sprite = defaultSprite;
    }

    /// <summary>Shows the picture again after pictures were let go.</summary>
    public void Refresh() => ForceUpdateImgUrl(link);

    protected override void Enabled()
    {
        if (autoLoad)
            Load();
    }
}
