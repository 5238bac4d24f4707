/*
 * Lays out the dialog for picking a song and fills the fields that the rest of FileBrowsePopup
 * works with. BuildRow makes a row and its click handler, and ShowRow gives it an entry by index;
 * FileItem on the row carries that index from one to the other.
 */
using Game.Charts.OwnMusic;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

public sealed partial class FileBrowsePopup
{
    [Template("StateView/Popups/FileBrowsePopup")]
    private static void Build(Node node) => node.Add<FileBrowsePopup>(popup => popup.Lay());

    private void Lay()
    {
        var dialog = Dialog.Build(Node, "OwnMusic.Title", OnClose);
        var look = dialog.Card.Node.Find("Panel")!.Get<Image>()!;
        // Chosen by number in Enabled: 0 is DEFAULT with ui/panel, 1 is LIGHT with ui/card.
        popupVS = Node.Add<VisualState>(state => state.States("DEFAULT", "LIGHT").Set(art => look.Sprite = Art.Sprite(art), "ui/panel", "ui/card"));
        backBtn = dialog.AddBack(FileBrowser.OnUpButtonPressed);
        list = dialog.AddList();
        list.Kind = new RowKind(Row.Height, BuildRow, ShowRow);
        loadingListFile = list.Box().AddBox("Searching").Fill(60).AddWords("OwnMusic.Searching", TypeScale.Text.Centred(), Palette.QuietText);

        dialog.Answer("OwnMusic.Folders", OnHomeBtnClicked, name: "Home");
        var scan = dialog.Answer("OwnMusic.Scan", OnScanBtnClicked, ButtonLook.Primary, "Scan");
        // Changes only the look. The click handler stays the same and goes by
        // FileBrowser.Api.IsSearching, not by this state.
        scanBtnVS = scan.Node.Add<VisualState>(state => state.States("IDLE", "SCANNING")
            .Set(isScanning => scan.Show(isScanning ? "OwnMusic.Stop" : "OwnMusic.Scan", isScanning ? ButtonLook.Quiet : ButtonLook.Primary), false, true));

        var cover = dialog.Card.AddBox("Charting").Fill();
        // Keeps the cover out of the card's layout, so it can lie over the other content.
        cover.With<LayoutItem>(static item => item.Ignored = true);
        cover.With<Image>(static image => (image.Colour, image.Radius) = (Palette.Night.WithAlpha(0.86f), Palette.Radius));
        cover.AddBox("Text").Fill(80).AddWords("OwnMusic.Charting", TypeScale.Title.Centred());
        loading = cover.Node.Add<Group>();
        // Off until ShowLoading turns it on for the time of charting.
        cover.Node.IsOn = false;
    }

    private void BuildRow(Node row)
    {
        // The entry is looked up at the click and not captured here, because a row shows different
        // entries as the list scrolls.
        row.Box().BecomePart<Row>().OnClick(() => OnRowClicked(FileBrowser.ListFileData[row.Get<FileItem>()!.Index]), hasArrow: false);
        row.Add<FileItem>();
    }

    private static void ShowRow(Node row, int index)
    {
        var entry = FileBrowser.ListFileData[index];
        var isFolder = entry.fileType == FileData.Type.FOLDER;
        // Must change together with the words below, or a tap would open another entry than the
        // one shown.
        row.Get<FileItem>()!.Index = index;
        row.Get<Row>()!.Show(FileBrowser.IsRootEntry(entry) ? entry.name : Words.Plain(entry.name), isFolder ? "own-music/folder" : "own-music/song");
    }
}
