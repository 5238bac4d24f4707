using System.Collections;
using Stage.Nodes;

namespace Game.Cosmetics;

// Another look is tried on before the song begins.
public partial class CosmeticController
{
    private Action<ThemeLoader>? onFinishChange, onErrorChange, onProgressChange;
    private bool isChanging;

    /// <summary>Loads a theme and its effects; the tiles stay as the player chose them.</summary>
    public void StartLoadThemeFromShop(string themeID, Action<ThemeLoader>? onComplete, Action<ThemeLoader>? onError, Action<ThemeLoader>? onProgress)
    {
        (onFinishChange, onErrorChange, onProgressChange) = (onComplete, onError, onProgress);
        (_loadCosmetic, isChanging) = (true, true);
        if (_tilesetTheme == null) LoadTileSet(Choose().TileSet);
        LoadBgTheme(themeID);
        LoadMoodChange(themeID);
    }

    /// <summary>Puts what was loaded in the place of what is on the stage.</summary>
    public void ApplyThemesByThemeLoader(ThemeLoader loader, string themeId)
    {
        var before = stage;
        moods?.Destroy();
        dataTheme = null;
        ApplyThemes();
        if (before != null) Run(RemoveBehind(before, dataTheme as PaintedStage));
    }

    /// <summary>The place before stays until there is something to see in front of it.</summary>
    private static IEnumerator RemoveBehind(Node before, PaintedStage? next)
    {
        while (next is { IsDestroyed: false, IsPainted: false }) yield return null;
        before.Destroy();
    }

    private void FinishChange()
    {
        if (!AreBundlesLoaded) return;
        isChanging = false;
        onFinishChange?.Invoke(_bgTheme!);
    }

    private void FailChange()
    {
        isChanging = false;
        onErrorChange?.Invoke(_bgTheme!);
    }
}
