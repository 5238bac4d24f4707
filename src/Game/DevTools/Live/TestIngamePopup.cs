/*
 * Tries out a pasted campaign: Draw collects the text, ShowPopup hands it to IngamePopupSystem,
 * and on "success" the tools hide until the carousel's Closed event calls Return. That opens this
 * panel again, and Shown ends the test.
 */
using Game.Analytics;
using Game.LiveOps;
using Stage.Device;

namespace Game.DevTools;

/// <summary>Shows one pop-up campaign now, whatever it asks for. Closing it leads back here.</summary>
public sealed class TestIngamePopup : ToolPanel
{
    private string cacheConfig = "", config = "", message = "";

    public override string Title => "Pop-up";

    public static bool IsTestingPopup { get; private set; }

    public override void Shown()
    {
        // Return is static, so this removes the handler whichever instance added it; otherwise
        // each successful try would leave one more behind.
        CarouselViewController.Closed -= Return;
        (IsTestingPopup, message, config) = (false, "", cacheConfig);
    }

    public override void Draw(Gui gui)
    {
        gui.Field("A campaign as JSON", ref config, 12);
        gui.Columns(3);
        if (gui.Button("Copy")) Clipboard.Text = config;
        if (gui.Button("Clear")) config = "";
        if (gui.Button("Show")) ShowPopup();
        gui.Columns(1);
        if (message.Length > 0) gui.Text(message, Palette.Gold);
    }

    private void ShowPopup()
    {
        var text = SQLiteService.CleanUpQueryString(config);
        message = text.Length == 0 ? "Config is empty" : IngamePopupSystem.TestShow(text);
        // Any other answer stays on the panel as its message, and IsTestingPopup stays false.
        if (message != "success") return;
        (cacheConfig, IsTestingPopup) = (text, true);
        GMPanel.Instance.ShowGM(false);
        CarouselViewController.Closed += Return;
    }

    private static void Return() => GMPanel.Instance.Open<TestIngamePopup>();
}
