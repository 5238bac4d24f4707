using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Puts five pictures on the song loading screen, the same ones for the whole run; none in safe mode.</summary>
public sealed class SongLoadingScreenConfig : Component
{
    private const string pictures = "loading_screen_image/square";

    public List<LoadingIconView> iconviews = [];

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
}
