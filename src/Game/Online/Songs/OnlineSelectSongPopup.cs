/*
 * Lists the songs a host may pick and hands the chosen one to the callback that came with the
 * popup's data. OnSet resets the view and shows the full list, the search narrows it, and a tap
 * goes through OnItemClicked, which accepts one song and closes. cacheListSong keeps the full
 * list, while listSong is what the rows read by index.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Stage.Nodes;

namespace Game.Online;

/// <summary>The host looks for the song that everybody in the room will play.</summary>
public sealed class OnlineSelectSongPopup : SVView
{
    private Page page = null!;
    private SearchField inputSearchField = null!;

    /// <summary>What is listed now, out of all.</summary>
    private List<ConfigSongDataItem> listSong = [], cacheListSong = [];

    private PopupData? popupData;
    private bool isSelected;

    /// <param name="OnSongSelected">Told the song and where it stood, from 1.</param>
    public sealed record PopupData(Action<ConfigSongDataItem, int> OnSongSelected, List<ServerPlayerView>? listPlayer);

    public override void OnSet(object? data)
    {
        // Without fitting data popupData is null: the songs are still listed, but taps on them do
        // nothing.
        popupData = data as PopupData;
        isSelected = false;
        inputSearchField.Entry.SetQuietly("");
        // Built once and kept for later openings. An empty result is not kept in effect: the next
        // OnSet tries again, as when the table was not there yet.
        if (cacheListSong.Count == 0)
            cacheListSong = (ABTestManager.Instance.ABTestNextEvolution.isUsingCustomMatch
                ? BattleSongs.Table?.GetSongListFilter(SongListTabType.SONGS, ConfigSongData.ALL) : BattleSongs.Table?.records.ToList()) ?? [];
        Show(cacheListSong);
    }

    public override void OnHide()
    {
        base.OnHide();
        // Asks first whether the manager still exists, so that hiding the popup does not reach for
        // one that is gone.
        if (PlaySongPreviewManager.IsInstanceValid()) PlaySongPreviewManager.Instance.StopPreview();
    }

    /// <summary>Those whose title or artist has it, in their order.</summary>
    internal static List<ConfigSongDataItem> FilterSong(List<ConfigSongDataItem> songs, string text) => text.Trim() is { Length: > 0 } wanted
        ? songs.FindAll(song => song.songName.Contains(wanted, StringComparison.CurrentCultureIgnoreCase) || song.singerName.Contains(wanted, StringComparison.CurrentCultureIgnoreCase))
        : songs;

    /// <summary>
    /// Each search starts from the full list, not from what is shown, so a shorter text brings
    /// songs back. A blank text returns the cached list itself, not a copy, so listSong must not be
    /// changed in place.
    /// </summary>
    private void OnSearchChanged(string text) => Show(FilterSong(cacheListSong, text));

    private void Show(List<ConfigSongDataItem> songs)
    {
        // Set before the count, because the rows look their song up in listSong.
        listSong = songs;
        page.List.Count = songs.Count;
        if (songs.Count == 0) page.Empty.ShowNothingFound();
        else page.Empty.Hide();
    }

    private void OnItemClicked(ConfigSongDataItem song, int pos)
    {
        if (isSelected || popupData is not { } wanted) return;
        // A null player list skips this check. A refused song leaves isSelected false, so the host
        // can go on choosing.
        if (wanted.listPlayer != null && !song.IsSongApplicableForCustomMatch(wanted.listPlayer))
        {
            Toast.Show("972");
            return;
        }
        // Set before the callback, so that a second tap while the popup closes does not choose
        // again.
        isSelected = true;
        wanted.OnSongSelected(song, pos);
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.OnlineSelectSongPopup))]
    private static void Build(Node node) => node.Add<OnlineSelectSongPopup>(view =>
    {
        view.page = Page.Build(node, "Battle.Song.Choose", view.OnClose);
        view.inputSearchField = view.page.AddHead<SearchField>().Show("Battle.Song.Search", view.OnSearchChanged);
        view.page.List.Kind = PartBoxes.Rows<OnlineSongItem>((row, index) =>
        {
            var song = view.listSong[index];
            // The tap keeps the song that the row was given, not its index. The position counts
            // within the list shown: the first hit of a search reports 1, wherever it stands among
            // all songs.
            row.Init(song, index + 1).OnClick(() => view.OnItemClicked(song, index + 1));
        });
    });
}
