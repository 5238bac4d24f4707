/*
 * Fetches ad network ids from a shared sheet or a web page, lists them and copies them one to a
 * line. Both ways run in the background and end in Show, which replaces ids and message together.
 * Draw reads just these two fields, so it needs no knowledge of a request under way.
 */
using Game.App;
using Stage.Device;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>The ids of ad networks that a build for phones declares, to be copied.</summary>
public sealed class AdNetworkPanel : ToolPanel
{
    private List<string> ids = [];
    private string message = "";

    public override string Title => "Network ids";

    private static string Page => Settings.Get("AdNetworkPage", "");

    public override void Draw(Gui gui)
    {
        gui.Columns(3);
        if (gui.Button("From the sheet")) ReadSheet();
        if (gui.Button("From the page")) ReadPage();
        if (gui.Button("Copy")) Clipboard.Text = string.Join('\n', ids);
        gui.Columns(1);
        gui.Text(message, Palette.QuietText);
        gui.Text(string.Join('\n', ids));
    }

    private void ReadSheet()
    {
        message = "Asking for the sheet...";
        var reader = new Read_SKAdNetwork_Data();
        // Init logs its failures and leaves the list empty, so Show runs either way and then says
        // there are none. Trim removes the tab that the reader puts behind each cell. The post
        // brings the result to the main queue, since the continuation may run on another thread.
        reader.Init(null).ContinueWith(_ => MainQueue.Post(() => Show(reader.listSkADNetwork.ConvertAll(static cell => cell.Trim()))));
    }

    private void ReadPage()
    {
        message = Page.Length > 0 ? "Asking for the page..." : "The setting AdNetworkPage names no page.";
        if (Page.Length == 0) return;
        Resources2.Load_Web<string>(Page, text => Show(Read_SKAdNetwork_Data.GetSKAdNetworkFromString(text)), error => message = error);
    }

    private void Show(List<string> found) => (ids, message) = (found, found.Count > 0 ? $"{found.Count} ids" : "There are none. The log may say why.");
}
