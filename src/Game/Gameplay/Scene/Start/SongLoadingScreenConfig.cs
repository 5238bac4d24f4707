using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Puts five pictures on the song loading screen, the same ones for the whole run; none in safe mode.</summary>
public sealed class SongLoadingScreenConfig : Component
{
    private const string pictures = "loading_screen_image/square";

    public List<LoadingIconView> iconviews = [];

    private static List<LoadingIconConfig> Icons => ConfigManager.Instance.configsFrb?.loadingScreenConfig.icons ?? [];

    public bool hasInit { get; private set; }

    protected override void Enabled()
    {
        if (hasInit)
            return;

        var isSafe = ConfigManager.Instance.configsFrb is { safe_mode: true };
        foreach (var view in iconviews)
            view.Node.IsOn = !isSafe;
        if (isSafe)
            return;

        GlobalService.Instance.CheckRandomLoadingIcon();
        for (var i = 0; i < iconviews.Count; i++)
            iconviews[i].LoadImg(pictures + GlobalService.Instance.GetLoadingIcon(i));

        hasInit = true;
    }

    /// <summary>Shows the pictures and texts of the remote configuration instead, as far as the pictures are loaded.</summary>
    public void Init()
    {
        foreach (var (view, icon) in iconviews.Zip(Icons))
        {
            if (ImageFactory.Contains(icon.imageUrl))
                view.icon.Sprite = ImageFactory.GetWithoutCheck(icon.imageUrl);

            view.ChangeLabel(icon.label);
        }
    }

    public static bool IsImagesReady() => Icons.All(icon => string.IsNullOrEmpty(icon.imageUrl) || ImageFactory.Contains(icon.imageUrl));
}
