namespace Game.Core;

/// <summary>Switches for developers and game masters.</summary>
public partial class GMTool
{
    /// <summary>Off, songs in the cache are treated as if they had just been downloaded.</summary>
    public static bool bCachedSongs = true;

    /// <summary>The preference that asks the video service for its own tests at the next start.</summary>
    public const string GM_TOOL_TEST_IRONSOURCE = "gm_ironsource_test_suite";

    public static bool IsShowIronSourceTest() => Stage.Storage.Preferences.GetInt(GM_TOOL_TEST_IRONSOURCE) == 1;
}
