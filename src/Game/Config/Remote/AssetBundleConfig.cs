/*
 * Holds the switches and the one time limit for loading themes and album pictures; a configuration
 * that omits a key keeps the value given here.
 */
namespace Game.Config;

/// <summary>How themes and album pictures are loaded.</summary>
public class AssetBundleConfig
{
    public bool loadSongAndThemeInParallel = true;
    public bool preloadDefaultTheme = true;
    public bool preloadManifest = true;
    public float manifestTimeout = 5;
    public bool delayLoadAlbumImage = true;
    public bool lowerAlbumImagePriority = true;
}
