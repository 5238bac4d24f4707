/*
 * Shows the country code and, for each listed preference key, the address stored under it as a
 * button that opens it.
 */
using Game.Config;
using Stage.Device;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Where each table was last loaded from. A tap opens the address in the browser.</summary>
public sealed class GM_UrlConfig : ToolPanel
{
    private static readonly string[] keys = ["GM_GAME_CONFIG", PreferenceKeys.SongSource, PreferenceKeys.SongPackSource, "GM_LEVEL_CONFIG", "GM_GACHA_CONFIG", "GM_QUEST_CONFIG"];

    public override string Title => "Addresses";

    public override void Draw(Gui gui)
    {
        gui.Text("Country code: " + GeoLocationManager.GetCountryCode());
        foreach (var key in keys)
        {
            var url = Preferences.GetText(key);
            gui.Heading(key);
            // Only text with "://" can be tapped; an empty entry reads "not downloaded" and stays
            // disabled.
            using (Layout.GUIEnabled(gui, url.Contains("://")))
                if (gui.Button(url.Length > 0 ? url : "not downloaded")) Browser.Open(url);
        }
    }
}
