/*
 * Edits three overrides, for the bundle address, the theme and the song list, each in a text field
 * with buttons to copy, clear or fill it. Shown loads the present values, and Draw hands changed
 * ones to TestAssetBundle.Apply. Bundles end the game after applying, whereas songs are loaded and
 * swapped in at once through ApplySonglist and Install. Every step reports through the shared
 * message, which is drawn at the foot.
 */
using Game.App;
using Game.Config;
using Stage.Device;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Points the game at other bundles, one theme for all songs, or another list of songs.</summary>
public sealed class TestContentPanel : ToolPanel
{
    /// <summary>
    /// Endings of a shared sheet's address and of its export as tab-separated text; AddressOf swaps
    /// one for the other.
    /// </summary>
    private const string SharedSheet = "edit?usp=sharing", SheetAsTable = "export?format=tsv";

    private string bundles = "", theme = "", songs = "", message = "";

    public override string Title => "Content";

    private static string UsualSongs => Preferences.GetText(PreferenceKeys.SongSource);

    public override void Shown() => (bundles, theme, songs, message) = (Resources2.Api.Config.urlConfig.assetBundlePath, TestAssetBundle.GetOverrideTheme(), TestAssetBundle.GetTestSonglistUrl(), "");

    public override void Draw(Gui gui)
    {
        gui.Heading("Bundles, from the next start on");
        DrawField(gui, "Asset bundles", "assetbundle url", ref bundles,
            ("Development", "development assetbundle url", static () => ContentDelivery.Url("Assetbundle/Development_Android")),
            ("QC", "QC assetbundle url", static () => ContentDelivery.Url("Assetbundle/QC_Android")),
            ("Players'", "production assetbundle url", TestAssetBundle.GetProductionAssetBundleURL));
        if (gui.Button("Apply and end the game"))
        {
            // The result of Apply tells whether a test address or the production one now counts,
            // and so picks the message.
            message = TestAssetBundle.Apply(TestAssetBundle.PREF_TEST_ASSETBUNDLE_URL, bundles) ? "Apply test AssetBundle url" : "Apply production AssetBundle url";
            Loop.Quit();
        }
        gui.Heading("Theme of all songs");
        DrawField(gui, "Theme, such as ICE", "theme", ref theme);
        if (gui.Button("Apply theme")) message = TestAssetBundle.Apply(ProfileKeys.ThemeOverride, theme) ? "Apply overrided theme" : "Apply default theme";
        gui.Heading("Songs, until the game ends");
        DrawField(gui, "List of songs", "songlist url", ref songs,
            ("Players'", "production songlist url", static () => UsualSongs), ("Testers'", "default songlist url", static () => Settings.Get("TestSongListUrl", "")));
        if (gui.Button("Apply songs")) ApplySonglist();
        gui.Foot();
        if (message.Length > 0) gui.Text(message, Palette.Mint);
    }

    /// <summary>
    /// An address ending in "/edit?usp=sharing" comes back ending in "/export?format=tsv"; any
    /// other is returned unchanged. The match is exact, so further text behind the ending prevents
    /// the swap.
    /// </summary>
    internal static string AddressOf(string url) => url.EndsWith(SharedSheet, StringComparison.Ordinal) ? url[..^SharedSheet.Length] + SheetAsTable : url;

    /// <summary>
    /// Text is passed by reference, so Clear and the fillings change the panel's own field. Each
    /// Fill runs only when its button is tapped and thus gives the value of that moment.
    /// </summary>
    private void DrawField(Gui gui, string name, string what, ref string text, params (string Name, string What, Func<string> Fill)[] fillings)
    {
        gui.Columns(1);
        gui.Field(name, ref text);
        // Copy and Clear take two columns beside the fillings: the bundles, with three fillings,
        // get five.
        gui.Columns(fillings.Length + 2);
        if (gui.Button("Copy")) (Clipboard.Text, message) = (text, $"Copied {what} to clipboard");
        if (gui.Button("Clear")) (text, message) = ("", "Cleared " + what);
        foreach (var (label, filled, fill) in fillings)
            if (gui.Button(label)) (text, message) = (fill(), "Fill " + filled);
        gui.Columns(1);
    }

    private void ApplySonglist()
    {
        // Set before the load begins, so that the outcome, whenever it arrives, replaces it.
        message = "Start applying songlist...";
        // A blank field means the players' usual list, not an empty one.
        var isUsual = string.IsNullOrWhiteSpace(songs);
        if (isUsual) TestAssetBundle.Apply(TestAssetBundle.PREF_TEST_SONGLIST_URL, "");
        var url = AddressOf(isUsual ? UsualSongs : songs);
        // Players without a published list have the shipped one.
        if (isUsual && !url.Contains("://")) Install("", ShippedTables.Text(ShippedTables.MainSongs) ?? "");
        else Resources2.Load_Web<string>(url, text => Install(url, text), error => message = error);
    }

    /// <summary>
    /// Serves both the shipped text and a downloaded one, and turns failures into a message instead
    /// of passing them on.
    /// </summary>
    private void Install(string url, string text)
    {
        try
        {
            var catalogue = new ConfigSongData();
            catalogue.ManualParseFromString(text);
            // Checked before anything is replaced, so a text without songs leaves the current
            // catalogue in use.
            if (catalogue.isEmpty)
            {
                message = "Parsed songlist fail";
                return;
            }
            ConfigManager.Instance.configSongData = catalogue;
            TestAssetBundle.Apply(TestAssetBundle.PREF_TEST_SONGLIST_URL, url);
            // The song list is reset after the new catalogue is in place, so that a rebuild finds
            // the new songs.
            SmoothSwichScene.ResetSongList();
            message = "Load songlist done";
        }
        catch (Exception e)
        {
            LogV2.LogError($"{e.Message}\n{e.StackTrace}");
            message = e.Message;
        }
    }
}
