/*
 * A panel that fetches a list of sheets, downloads the chosen one and installs it on request.
 * Check asks the script for the list, OnLoadAllSheetTitle fills the choice, and OnDropDownChange
 * starts a download whose handler depends on the mode. The handlers keep what they got in fields
 * and set action, the label of the lower button; only then does AppendToSongList install
 * something. The canChoose field locks the choice while a list or sheet is on its way. All
 * messages go to status.
 */
using Game.App;
using Game.Config;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Loads songs, packs or texts from a sheet that the product owners share, and puts them in place of the game's own.</summary>
public sealed class GMProduct : ToolPanel
{
    /// <summary>
    /// Places in modes. The middle one, songs without packs, has no constant and is what remains
    /// when neither of these fits.
    /// </summary>
    private const int SongsWithPacks = 0, Texts = 2;
    /// <summary>
    /// The red ones are filled by replacing the word "here", the green one by string.Format.
    /// </summary>
    private const string Red = "<color=#FF6B8B>here</color>", RedBold = "<color=#FF6B8B><b>here</b></color>", Green = "<color=#22FF00>{0}</color> - <color=#62E0FF>{1}</color>\n";
    /// <summary>
    /// These are labels and state at once: AppendToSongList compares action with Close to tell
    /// whether anything is ready.
    /// </summary>
    private const string Close = "close", Append = "Append to Song list", AddTexts = "Add to main Localize";

    private static readonly string[] modes = ["Songs and packs", "Songs", "Texts"];

    private List<string> options = [];
    private string status = "", action = Close, songDataText = "", localizationData = "";
    /// <summary>
    /// chosen is a place in options, where 0 is the heading and no sheet.
    /// </summary>
    private int mode, chosen;
    private bool canChoose;
    private ConfigSongData? cf_songData;
    private ConfigSongPack? cf_songPack;

    public override string Title => "Sheets";

    /// <summary>A script that names the sheets, and gives each as a text.</summary>
    private static string Script => Settings.Get("SheetScriptUrl", "");

    public override void Shown()
    {
        Log("Click Reset for get Sheet's list");
        ResetUIDropDown();
    }

    public override void Draw(Gui gui)
    {
        gui.Columns(modes.Length);
        for (var i = 0; i < modes.Length; i++)
            if (gui.Button(modes[i], mode == i)) Choose(i);
        gui.Columns(1);
        if (gui.Button("Reset")) Check();
        // Only the choice is disabled while canChoose is false; the buttons still work.
        using (Layout.GUIEnabled(gui, canChoose))
            if (gui.Choice("Sheet", ref chosen, options)) OnDropDownChange();
        gui.Text(status, isRich: true);
        gui.Foot();
        if (gui.Button(action)) AppendToSongList();
    }

    /// <summary>What was listed and loaded for another kind would be taken for this one.</summary>
    private void Choose(int kind)
    {
        mode = kind;
        Shown();
    }

    /// <summary>
    /// Empties the choice before asking, so nothing of the old list can be picked while the new one
    /// is on its way.
    /// </summary>
    private void Check()
    {
        ResetUIDropDown();
        if (Script.Length == 0)
        {
            Log("The setting SheetScriptUrl names no script.");
            return;
        }
        Log("Waitting for load Sheet....");
        Resources2.Load_Web<string>($"{Script}?r={AnyNumber()}", OnLoadAllSheetTitle, Log);
    }

    /// <summary>
    /// Expects a JSON list of strings; a JSON null counts as an empty one. An empty list or
    /// unreadable JSON leaves a message and the choice locked, as canChoose is set last.
    /// </summary>
    internal void OnLoadAllSheetTitle(string reply)
    {
        try
        {
            var sheet = new SheetData(JsonMapper.Read<List<string>>(reply) ?? []);
            if (sheet.data.Count == 0)
            {
                Log("sheet list not yet!!");
                return;
            }
            // The heading takes place 0, so sheets start at 1, which OnDropDownChange relies on.
            options = ["-----------select a sheet------------", .. mode switch { SongsWithPacks => sheet.GetDataLink(), Texts => sheet.Of(SheetData.Texts), _ => sheet.Of(SheetData.Songs) }];
            Log("select one sheet u want");
            (chosen, canChoose) = (0, true);
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or InvalidOperationException)
        {
            Log(e.Message);
        }
    }

    private void OnDropDownChange()
    {
        (canChoose, action) = (false, Close);
        if (chosen == 0)
        {
            Log("Choose a sheet you want!");
            return;
        }
        status = "Wait....";
        // "A+B" loads songs from A, then packs from B. Without a "+" the second name is null and
        // no pack is loaded.
        var names = options[chosen].Split('+');
        if (mode == Texts) Download(names[0], OnDownloadLocalize);
        else Download(names[0], (url, text) => OnDownLoadContent(url, text, names.ElementAtOrDefault(1)));
    }

    /// <summary>
    /// Fetches one sheet and gives its address and text to arrived. A failed request, or an
    /// exception in the handler, ends as a message in status.
    /// </summary>
    private void Download(string sheet, Action<string, string> arrived)
    {
        // A name may hold anything, such as blanks and "&".
        var url = $"{Script}?v={AnyNumber()}&s={Uri.EscapeDataString(sheet)}";
        LogV2.Log(url);
        Resources2.Load_Web<string>(url, text =>
        {
            // Must come before arrived: OnDownLoadContent locks the choice again when it goes on
            // to a pack, and unlocking afterwards would undo that.
            canChoose = true;
            try
            {
                arrived(url, text);
            }
            catch (Exception e)
            {
                Log($"{e.Message}\n{e.StackTrace}");
            }
        }, error => (status, canChoose) = (Red.Replace("here", error), true));
    }

    /// <summary>
    /// Parses the songs and keeps their text only if there are any, since SaveToLocal later writes
    /// that text. With a pack sheet named, action stays Close until the pack has arrived too.
    /// </summary>
    private void OnDownLoadContent(string url, string text, string? packSheet)
    {
        songDataText = "";
        cf_songData = new ConfigSongData();
        cf_songData.ManualParseFromString(text);
        if (cf_songData.isEmpty)
        {
            status = RedBold.Replace("here", "Parse config song data FAIL : \n");
            return;
        }
        songDataText = text;
        status = string.Format(Green, "song data : url : " + url, ": OK") + "\n .......";
        if (packSheet == null)
        {
            action = Append;
            return;
        }
        status += "\n loading pack...";
        canChoose = false;
        Download(packSheet, OnDownLoadSongPack);
    }

    /// <summary>
    /// The pack counts as read only if no text is left over and it isn't empty. Otherwise action
    /// stays Close, so the button installs nothing. Status is added to, which keeps the line about
    /// the songs in view.
    /// </summary>
    private void OnDownLoadSongPack(string url, string text)
    {
        cf_songPack = new ConfigSongPack();
        var rest = cf_songPack.AppendConfigFromDataForCheck(text);
        if (rest.Length == 0 && !cf_songPack.isEmpty)
        {
            status += string.Format(Green, "song pack url: " + url, "ok") + "\n .......";
            action = Append;
        }
        else status += RedBold.Replace("here", "Parse config song pack FAIL : \n") + Red.Replace("here", rest.Length > 0 ? rest : "null content in Sheet");
    }

    /// <summary>
    /// The text isn't checked yet; InstallTexts learns from Localization.Load whether it is a
    /// table.
    /// </summary>
    private void OnDownloadLocalize(string url, string text)
    {
        localizationData = text;
        status = string.Format(Green, "Localize : url : " + url, ": OK") + "\n .......";
        action = AddTexts;
    }

    /// <summary>
    /// With nothing ready the button just goes back. An install that returns false keeps the panel
    /// open; after a good one the song list is reset before leaving.
    /// </summary>
    private void AppendToSongList()
    {
        if (action != Close)
        {
            if (!(mode == Texts ? InstallTexts() : InstallSongs())) return;
            SmoothSwichScene.ResetSongList();
        }
        GMPanel.Instance.Back();
    }

    private bool InstallTexts()
    {
        if (Localization.Load(localizationData)) return true;
        Log("This is no table of texts.");
        return false;
    }

    private bool InstallSongs()
    {
        // The pattern refuses null and an empty list alike.
        if (cf_songData is not { isEmpty: false }) return false;
        ConfigManager.Instance.configSongData = cf_songData;
        SaveToLocal(songDataText);
        // For songs alone the work ends here, and the packs in use stay.
        if (mode != SongsWithPacks) return true;
        if (cf_songPack is not { isEmpty: false }) return false;
        ConfigManager.Instance.configSongPack = cf_songPack;
        return true;
    }

    /// <summary>The next start finds it where the list of the players is kept, until that has another address or version.</summary>
    private static void SaveToLocal(string text)
    {
        var url = Preferences.GetText(PreferenceKeys.SongSource);
        LogV2.Log("----> songUrl: " + url);
        // Without a text, or a known address to derive the names from, nothing is written.
        if (text.Length == 0 || url.Length == 0) return;
        var version = ConfigManager.Instance.versionsData?.ConfigSongData_Version ?? 0;
        // Writes the same text under two names: that of the file in the address without ".txt", so
        // "songs.txt" becomes "songs", and the one LazyConfigLoader makes of address and version.
        // The version is 0 if none is known.
        foreach (var file in (string[])[Helpers.GetFileNameInUrl(url).Replace(".txt", ""), LazyConfigLoader.GetLocalFileName(url, version.ToString())])
        {
            GenericSaveLoad.SaveTextToFile(text, file);
            LogV2.Log("----> Saved to local: " + file);
        }
    }

    /// <summary>
    /// Leaves mode, status and the loaded data alone; with action back at Close, the data can't be
    /// installed.
    /// </summary>
    private void ResetUIDropDown() => (options, chosen, canChoose, action) = ([], 0, false, Close);

    /// <summary>
    /// Replaces the status on the panel and writes to no log; hints and errors look the same.
    /// </summary>
    private void Log(string text) => status = Red.Replace("here", text);

    /// <summary>Keeps caches on the way from answering.</summary>
    private static int AnyNumber() => Random.Shared.Next(100_000_000);
}
