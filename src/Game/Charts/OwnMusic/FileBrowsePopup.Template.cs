using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Charts.OwnMusic;

public sealed partial class FileBrowsePopup
{
    private const float ROW_HEIGHT = Row.Height;

    [Template("StateView/Popups/FileBrowsePopup")]
    private static void Build(Node node) => node.Add<FileBrowsePopup>(popup => popup.Lay());

    private void Lay()
    {
        var card = Box.Fill(48, 140, 48, 180).Card();
        var look = card.Node.Find("Panel")!.Get<Image>()!;
        popupVS = Node.Add<VisualState>(state => state.States("DEFAULT", "LIGHT").Set(art => look.Sprite = Art.Sprite(art), "ui/panel", "ui/card"));
        card.AddBox("Title").FillTop(110, down: 40, left: 170, right: 170)
            .AddLine("OwnMusic.Title", TypeScale.Title.Centred());
        backBtn = card.AddBox("Back").PlaceMiddle(Anchor.TopLeft, 92, -94, 88, 88).AddRoundButton("back", FileBrowser.OnUpButtonPressed);
        card.AddBox("Close").PlaceMiddle(Anchor.TopRight, -92, -94, 88, 88).AddRoundButton("close", OnClose);

        var well = card.AddBox("Well").Fill(36, 220, 36, 190);
        well.With<Image>(image => (image.Colour, image.Radius) = (Palette.NightBlue, Palette.Radius));
        list = well.AddBox("Files").Fill(0, 12, 0, 12).With<RecyclingList>(files =>
        {
            files.Kind = new RowKind(ROW_HEIGHT, BuildRow, ShowRow);
            files.Padding = new Border(16, 8, 16, 8);
            files.Spacing = new(12);
        }).Get<RecyclingList>()!;
        loadingListFile = well.AddBox("Searching").Fill(60)
            .AddLabel(Localization.Get("OwnMusic.Searching"), TypeScale.Text with { Align = TextAlign.Center }, Palette.QuietText);

        card.AddBox("Home").PlaceMiddle(Anchor.BottomLeft, 92 + 16, 116, 112, 112).AddRoundButton("home", OnHomeBtnClicked);
        var scan = card.AddBox("Scan").Fill(190, 56, 56, 0);
        scan.FillBottom(120, up: 56, left: 190, right: 56);
        scan.AddDrawnButton("primary", "", OnScanBtnClicked);
        var (scanLook, scanText) = (scan.Get<Image>()!, scan.Node.Find("Text")!.Get<Label>()!);
        scanBtnVS = scan.Node.Add<VisualState>(look => look.States("IDLE", "SCANNING")
            .Set(text => scanText.Text = Localization.Get(text), "OwnMusic.Scan", "OwnMusic.Stop")
            .Set(art => scanLook.Sprite = Art.Sprite(art), "ui/button-primary", "ui/button-quiet"));
        scanBtnVS.SetStateWithoutTransition(0);

        var cover = card.AddBox("Charting").Fill();
        cover.With<Image>(image => (image.Colour, image.Radius) = (Palette.Night.WithAlpha(0.86f), Palette.Radius));
        cover.AddBox("Text").Fill(80).AddLabel(Localization.Get("OwnMusic.Charting"), TypeScale.Title with { Align = TextAlign.Center });
        loading = cover.Node.Add<Group>();
        cover.Node.IsOn = false;
    }

    private void BuildRow(Node row)
    {
        row.Box().BecomePart<Row>().OnClick(() => OnRowClicked(FileBrowser.ListFileData[row.Get<FileItem>()!.Index]), hasArrow: false);
        row.Add<FileItem>();
    }

    private static void ShowRow(Node row, int index)
    {
        var entry = FileBrowser.ListFileData[index];
        var isFolder = entry.fileType == FileData.Type.FOLDER;
        row.Get<FileItem>()!.Index = index;
        row.Get<Row>()!.Show(Words.Plain(entry.name), isFolder ? "own-music/folder" : "own-music/song");
    }
}
