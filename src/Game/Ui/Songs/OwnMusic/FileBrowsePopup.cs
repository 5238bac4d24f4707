/*
 * Lets the player walk folders or scan for songs through the static FileBrowser, which holds the
 * path and the entries. Opening a folder only sets CurrentPath; the rows follow when
 * OnListFileDataChanged reports the entries. A tap on a song stops a scan, asks, and then has
 * AudioNoteGenerator chart it, whose callbacks add the song or tell of the failure. The popup
 * listens to FileBrowser only while it is enabled.
 */
using Game.App;
using Game.Charts.OwnMusic;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Lets the player pick a song of their own from the machine and makes it playable.</summary>
public sealed partial class FileBrowsePopup : SVView
{
    private RecyclingList list = null!;
    private Group loading = null!;
    private Node backBtn = null!;
    private Label loadingListFile = null!;
    private VisualState scanBtnVS = null!;
    private VisualState popupVS = null!;

    protected override void Enabled()
    {
        base.Enabled();
        // These events are static, so Disabled has to take the handlers off; otherwise a closed
        // popup would still be called.
        FileBrowser.OnListFileDataChanged += OnListFileDataChanged;
        FileBrowser.OnRefreshDone += OnRefreshDone;
        scanBtnVS.SetState(0);
        popupVS.SetState(AbtestController.Instance.GetOptionAb(ABName.AB_LOCAL_SONG) == 1 ? 1 : 0);
        Run(WaitUpdateScroll());
    }

    protected override void Started()
    {
        base.Started();
        loadingListFile.Node.IsOn = false;
        FileBrowser.GoToRoot();
    }

    protected override void Disabled()
    {
        base.Disabled();
        FileBrowser.OnListFileDataChanged -= OnListFileDataChanged;
        FileBrowser.OnRefreshDone -= OnRefreshDone;
        // OnScanned is handed over in StartSearch. Taking it off here keeps a scan that ends later
        // from reaching a closed popup.
        FileBrowser.OnSearchDone -= OnScanned;
        if (FileBrowser.IsInstanceValid()) FileBrowser.Api.StopSearchFiles();
    }

    /// <summary>The row that shows an entry, while it is in sight.</summary>
    internal Node? RowOf(string name) => list.NodeOf(FileBrowser.ListFileData.FindIndex(entry => entry.name == name));

    private System.Collections.IEnumerator WaitUpdateScroll()
    {
        yield return Wait.RealSeconds(0.1);
        list.JumpTo(0);
    }

    private void OnListFileDataChanged(List<FileData> entries)
    {
        // While a scan runs only the number of rows follows; the notice and the back button stay
        // as they were.
        if (!FileBrowser.Api.IsSearching)
        {
            // An empty listing counts as still searching until OnRefreshDone changes the words to
            // none found.
            loadingListFile.Node.IsOn = entries.Count == 0;
            loadingListFile.Say("OwnMusic.Searching");
            backBtn.IsOn = !FileBrowser.IsRoot;
        }
        list.Count = entries.Count;
    }

    private void OnRefreshDone()
    {
        // Relies on the count that OnListFileDataChanged has set for this listing.
        loadingListFile.Node.IsOn = list.Count == 0;
        loadingListFile.Say("OwnMusic.None");
    }

    private void OnRowClicked(FileData entry)
    {
        if (entry.fileType == FileData.Type.FOLDER) FileBrowser.CurrentPath = entry.path;
        else OnItemClicked(entry);
    }

    /// <summary>Asks before a song is imported, and only about songs that are new.</summary>
    private void OnItemClicked(FileData file)
    {
        StopSearch();
        var location = ClipFile.WithPrefix(file.path);
        // The same prefixed location serves this check, the charting and AddLocalSong, so a song
        // that was imported before is recognised.
        if (LocalSong.IsExist(location))
        {
            SceneManager.Instance.Tell("325", "791");
            return;
        }

        Usage.Report("UploadLocalContent_popupimport_show");
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup, new MessagePopupData
        {
            type = MessagePopupType.Import,
            title = Localization.Get("786"),
            content = file.name,
            yesText = "Import.Go",
            noText = "Import.Stay",
            OnYes = () =>
            {
                Usage.Report("UploadLocalContent_popupimport_yes");
                GenerateLocalSongData(location);
            },
            OnNo = () => Usage.Report("UploadLocalContent_popupimport_no"),
        });
    }

    /// <summary>
    /// The last callback shows the cover and the first two take it away. After a failure it goes
    /// only through the callback given to Tell, so it stays behind the message.
    /// </summary>
    private void GenerateLocalSongData(string location) => AudioNoteGenerator.GetNoteData(location, () =>
    {
        // Added before the report, so the quantity includes the new song.
        LocalSong.AddLocalSong(location);
        Usage.Report("UploadLocalContent_import_success", "quantity", $"{LocalSong.LocalSongPackData?.songDataItems.Count}");
        ShowLoading(false);
        // The player may have closed it meanwhile; then something else is in front.
        if (SV_Root.Instance.top == this) OnClose();
    }, _ =>
    {
        Usage.Report("UploadLocalContent_import_fail");
        SceneManager.Instance.Tell("787", Words.Of("788", Path.GetFileNameWithoutExtension(location)), () => ShowLoading(false));
    }, () => ShowLoading(true));

    private void ShowLoading(bool show)
    {
        // A fade still under way would go on changing Alpha after it is set to 0 below.
        Tween.Stop(loading);
        loading.Node.IsOn = show;
        loading.Alpha = 0;
        if (show) loading.FadeTo(1, 0.25f);
    }

    private void OnScanBtnClicked()
    {
        if (FileBrowser.Api.IsSearching)
        {
            StopSearch();
            return;
        }
        loadingListFile.Node.IsOn = false;
        scanBtnVS.SetState(1);
        FileBrowser.StartSearch(OnScanned);
    }

    private void OnScanned()
    {
        // Counted before OnSearchDone, which may go to the root and so refill the list; the
        // message about nothing found would then be missed.
        var found = FileBrowser.ListFileData.Count;
        OnSearchDone();
        if (found == 0) SceneManager.Instance.Tell("OwnMusic.Scan", "OwnMusic.NothingFound");
    }

    private void OnSearchDone()
    {
        scanBtnVS.SetState(0);
        // Hits stay listed; only an empty result leads back to the root.
        if (FileBrowser.ListFileData.Count == 0) FileBrowser.GoToRoot();
    }

    private void StopSearch()
    {
        // Without this, OnSearchDone could lead the player out of a folder that is merely empty.
        if (!FileBrowser.Api.IsSearching) return;
        FileBrowser.Api.StopSearchFiles();
        OnSearchDone();
    }

    private void OnHomeBtnClicked()
    {
        scanBtnVS.SetState(0);
        FileBrowser.GoToRoot();
    }
}
