using Stage.Device;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows a picture of a bundle on the image beside it, each time it appears, and tells whether it is there.</summary>
public sealed class LoadABImage2 : Component
{
    /// <summary>The picture in its bundle.</summary>
    public string link { get; set; } = "";

    /// <summary>Keeps the picture for the next who asks.</summary>
    public bool cacheInMemory { get; set; }

    public Image? img { get; set; }

    /// <summary>The picture of the present link is shown.</summary>
    public bool isLoadSuccess { get; private set; }

    public bool isForcePreventAspect { get; set; }

    public Sprite? defaultSprite { get; set; }

    private Image Target => img ??= Node.GetOrAdd<Image>();

    public void UpdateABLink(string newLink)
    {
        if (newLink.Length == 0)
            ShowDefault();
        else if (newLink != link)
        {
            link = newLink;
            Load();
        }
    }

    public void ClearLink(bool setDefault)
    {
        link = "";
        if (setDefault)
            ShowDefault();
    }

    public void Load()
    {
        if (link.Length == 0 || !Reachability.IsOnline)
            return;
        Target.Sprite = defaultSprite;
        isLoadSuccess = false;
        var requested = link;
        LoadABImage.Request<Sprite>(link, cacheInMemory, sprite =>
        {
            if (link != requested || !this.IsAlive())
                return;
            Target.Sprite = sprite;
            Target.PreserveAspect |= isForcePreventAspect;
            isLoadSuccess = true;
        });
    }

    protected override void Enabled() => Load();

    private void ShowDefault()
    {
        if (defaultSprite != null)
            Target.Sprite = defaultSprite;
    }
}
