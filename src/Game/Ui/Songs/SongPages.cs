using Game.Config;
using Game.Content;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>
/// Brings to a list of songs those that only the content service has, a page at a time: the first at once, the others as the end of
/// the list comes into sight. It stands on the node of the list, whose owner adds what <see cref="Came"/> brings.
/// </summary>
public sealed class SongPages : Component
{
    private const int RowsAhead = 4, SongsPerPage = 50;

    /// <summary>More songs follow, by a token that the cache of playlists keeps itself.</summary>
    private const string Further = "further";

    private RecyclingList list = null!;
    private Source? source;
    private bool hasFailed, isAsking;

    /// <param name="page">Empty for the first one.</param>
    private delegate void Source(string page, Action<string> failed, OnSearchSuccessDelegate<ConfigSongDataItem> came);

    /// <summary>The songs of a page, some of which the list may show already, and how many there are in all.</summary>
    public Action<List<ConfigSongDataItem>, int>? Came { get; set; }

    /// <summary>Songs are on their way, or follow the last ones: the list then has one row more, of <see cref="RowToCome"/>.</summary>
    public bool IsExpecting => source != null && !hasFailed && (isAsking || nextPageToken.Length > 0);

    /// <summary>What the next page is asked for with; empty when there is none.</summary>
    public string nextPageToken { get; private set; } = "";

    /// <summary>The row behind the last song while others are on their way; after a moment it shows that they are.</summary>
    public static RowKind RowToCome(float height) => new(height, row => row.Box().AddPart<Waiting>().Rows(height, 1).Box.Fill(), static (_, _) => { });

    /// <summary>Songs whose title or artist fits, the most played first.</summary>
    public void Search(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) Stop();
        else Begin((page, failed, came) => TroveHelper.Instance.SearchSong(text, page, failed, came));
    }

    /// <param name="page">Goes on from there.</param>
    public void OfGenre(string genre, string page = "") => Begin((next, failed, came) => TroveHelper.Instance.SearchByGenre(genre, next, failed, came), page);

    public void OfPlaylist(string id) => Begin((_, failed, came) => TroveHelper.Instance.GetSongByPlaylist(id, SongsPerPage, (_, total, error) =>
    {
        // Those that came for another list count too.
        if (error.Length == 0 && TroveHelper.Instance.CachePlaylists.GetValueOrDefault(id) is { } known) came([.. known], total, known.isCompleted ? "" : Further, id);
        else failed(error);
    }));

    /// <summary>The list shows something else now; what is on its way is dropped.</summary>
    public void Stop() => (source, nextPageToken, isAsking, hasFailed) = (null, "", false, false);

    protected override void Created() => list = Node.Get<RecyclingList>()!;

    protected override void Enabled() => list.SeenChanged += Look;

    protected override void Disabled() => list.SeenChanged -= Look;

    private void Begin(Source from, string page = "")
    {
        Stop();
        if (ABTestManager.Instance.IsInKidMode || !TroveConstant.IsWithinReach) return;
        source = from;
        Ask(page);
    }

    private void Ask(string page)
    {
        var asked = source!;
        (isAsking, hasFailed) = (true, false);
        asked(page, _ =>
        {
            if (asked != source || IsDestroyed) return;
            // It is tried again when the player comes back to the end.
            (isAsking, hasFailed, nextPageToken) = (false, true, page);
            Came?.Invoke([], 0);
        }, (songs, total, next, _) =>
        {
            if (asked != source || IsDestroyed) return;
            (isAsking, nextPageToken) = (false, songs.Count > 0 ? next : "");
            TroveHelper.Instance.CheckSongSearchForCache(songs);
            Came?.Invoke(songs, total);
            if (!hasFailed) Look();
        });
    }

    /// <summary>Asks for more before the player has to wait for it.</summary>
    private void Look()
    {
        if (source != null && !isAsking && (nextPageToken.Length > 0 || hasFailed) && list.Seen.Last >= list.Count - RowsAhead) Ask(nextPageToken);
    }
}
