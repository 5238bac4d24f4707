using System.Numerics;
using Game.Analytics;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Playlists;

public sealed partial class SearchLayout
{
    private const float FieldHeight = 96, BesideCancel = 24;

    private Label cancel = null!;

    [Template(Template)]
    private static void Build(Node root)
    {
        root.Box().Fill();
        root.Add<SearchLayout>(search =>
        {
            search.BuildResults();
            search.writing = root.AddPart<SearchField>().Show("Discovery.Search", search.OnSearchTextfieldChange);
            search.writing.AskAfter = 0;
            search.writing.Cleared += search.OnBtnClickClearTxt;
            search.writing.Entry.KeyFilter = search.TakeKey;
            search.writing.Entry.Entered += search.OnBtnClickTextfield;
            search.BtnCancel = root.AddBox("Cancel").Place(Anchor.TopRight, -Space.Page, -12, 0, FieldHeight);
            search.BtnCancel.With<Image>(static area => area.Colour = Tint.Clear);
            search.cancel = search.BtnCancel.AddBox("Text").Fill().AddLine("Discovery.Cancel", TypeScale.Text.OnTheRight().Bold(), Palette.Aqua);
            search.BtnCancel.Tappable(search.OnBtnClickCancel).Reach = Space.ReachOf(FieldHeight);
            search.ShowParts();
        });
    }

    private void BuildResults()
    {
        LayoutSearchSong = Node.AddBox("Results").Fill(0, 0, 0, Height);
        var view = LayoutSearchSong.AddBox("List").Fill();
        ListSongSearch = view.With<RecyclingList>(static list =>
            (list.Spacing, list.Padding) = (new Vector2(Space.BetweenRows), new Border(Space.Page, 60, Space.Page, 12)));
        keys = view.With<ListKeys>(static it => it.IsHeard = static () => !LayoutDiscovery.IsCovered);
        pages = view.With<SongPages>(it => it.Came = OnPage);
        view.AddSoftTop();
        ScrollHandle.AddTo(ListSongSearch.Scroll);
        nothing = LayoutSearchSong.AddPart<EmptyState>().InMiddleOf();
        BlankLayoutPreSearch = Node.AddPart<EmptyState>("BeforeSearch").InMiddleOf().Show("search", "Discovery.Search.Title", "Discovery.Search.Advice");
        recent = Node.AddPart<RecentFinds>();
        recent.Box.Fill(0, 0, 0, Height);

        var songs = PartBoxes.Rows<SongCardUGUI>((card, index) =>
        {
            card.OnSongPlayClicked -= OnPlayed;
            card.OnSongPlayClicked += OnPlayed;
            card.Show(FullSong(listResultSearchItem[index].dataSong!)!, Location, index + 1);
        });
        var artists = PartBoxes.Rows<SuggestionArtistDiscovery>((row, index) => row.InitListArtistForSearch(listResultSearchItem[index].listdataArtist!, Host));
        var offline = new RowKind(100, static row => row.Box().AddBox("Text").Fill().AddWords("Discovery.Search.Offline", TypeScale.Small.Centred(), Palette.QuietText), static (_, _) => { });
        var toCome = SongPages.RowToCome(SongRow.Height);
        ListSongSearch.KindOf = index => index >= listResultSearchItem.Count ? pages.IsExpecting ? toCome : offline : listResultSearchItem[index].myType == SearchResultType.Song ? songs : artists;
    }

    private static void OnPlayed(SongCardUGUI card, Config.ConfigSongDataItem song)
    {
        RecentFinds.Note(song);
        LogSongSearch(SearchFinishAction.interact_with_search_result);
    }

    /// <summary>The field makes room for the way out, whose word is longer in some languages.</summary>
    private void Arrange()
    {
        BtnCancel.Width = MathF.Ceiling(cancel.PreferredSize.X) + 2;
        writing.Box.FillTop(FieldHeight, 12, Space.Page, isInSearch ? Space.Page + BtnCancel.Width + BesideCancel : Space.Page);
    }
}
