using System.Numerics;
using Game.Config;
using Game.Kit;

namespace Game.Ui.Songs;

/// <summary>A list of songs: an album, a genre, the favourites, or all songs of a row.</summary>
public sealed class SongListDiscovery : BaseListDiscovery
{
    /// <summary>What a list holds, as it is kept while one of its songs is played.</summary>
    internal const int Album = 1, Genre = 2, Favourites = 3, Recent = 4, Artist = 5;

    private SongPages pages = null!;
    private int _type;
    private string cacheKeyword = "", troveID = "";

    public List<ConfigSongDataItem> dataSongs { get; private set; } = [];

    /// <param name="typePlayed">The kind of list: 0, or one of the constants.</param>
    /// <param name="pos">The song to begin with, and how far below the top it stands.</param>
    /// <param name="description">In place of how much of the list was played.</param>
    public void InitSongs(string title, int played, int total, List<ConfigSongDataItem> songs, Vector2 pos, int typePlayed, string description)
    {
        Node.IsOn = true;
        if (string.IsNullOrEmpty(description)) SetTitle(title, played, total, showPlayed: true);
        else SetTitleAndDescription(title, description);
        (troveID, cacheKeyword) = ("", "");
        pages.Stop();
        Fill(songs, typePlayed, pos);
    }

    /// <summary>Shows a list of which the content service has more.</summary>
    /// <param name="keyword">The genre, for a list of one.</param>
    /// <param name="pageToken">Where to go on; empty at the beginning.</param>
    /// <param name="troveID">The service's playlist, for an album, or a genre that has one.</param>
    public void InitSongsWithTrove(string title, int played, int total, int typePlayed, string keyword, List<ConfigSongDataItem> songlist,
        Vector2 pos, string pageToken, bool isEnd, string troveID)
    {
        Node.IsOn = true;
        SetTitle(title, played, total, showPlayed: true);
        (this.troveID, cacheKeyword) = (troveID, keyword);
        pages.Stop();
        // The list of the caller stays as it is.
        Fill([.. songlist], typePlayed, pos);
        if (isEnd) return;
        if (keyword.Length > 0) pages.OfGenre(keyword, pageToken);
        else if (troveID.Length > 0) pages.OfPlaylist(troveID);
        ShowCount();
    }

    public BackupSongListDiscovery GetBackupSongList() => new()
    {
        pos = loopList.Place(),
        title = Title,
        description = _total == 0 ? SecondLine : "",
        typePlayed = _type,
        total = _total,
        data = dataSongs,
        genre = cacheKeyword,
        pageToken = pages.nextPageToken,
        endOfList = !pages.IsExpecting,
        troveID = troveID,
    };

    protected override void Created()
    {
        var (songs, toCome) = (PartBoxes.Rows<SongCardUGUI>((card, index) => card.Show(dataSongs[index], "search", index + 1)), SongPages.RowToCome(SongRow.Height));
        loopList.KindOf = index => index < dataSongs.Count ? songs : toCome;
        pages = loopList.Node.Add<SongPages>(it => it.Came = OnPage);
    }

    protected override void Enabled() => this.Hear(MessageBusType.FavoriteChanged, OnFavoriteChanged);

    /// <summary>The favourites without their heart leave their list.</summary>
    private void OnFavoriteChanged(Message message)
    {
        if (_type != Favourites) return;
        dataSongs = SongDiscoveryScrollview.Favourites();
        ShowCount();
    }

    private void OnPage(List<ConfigSongDataItem> songs, int total)
    {
        var shown = dataSongs.Select(static song => song.troveID).ToHashSet();
        foreach (var song in songs.Where(song => shown.Add(song.troveID)))
        {
            var own = song.Clone();
            if (_type == Album && dataSongs is [var first, ..]) own.packid = own.fakePackid = first.packid;
            dataSongs.Add(own);
        }
        if (_type == Genre && total > 0) GenreDiscoveryScrollview.KeepLength(cacheKeyword, total);
        ShowCount();
    }

    private void Fill(List<ConfigSongDataItem> songs, int type, Vector2 pos)
    {
        _type = type;
        // The first row of a party's album stands for the album itself.
        if (songs is [{ packid: < 0 }, ..]) songs.RemoveAt(0);
        dataSongs = songs;
        ShowCount();
        loopList.GoTo(pos);
    }

    private void ShowCount()
    {
        loopList.Count = dataSongs.Count + (pages.IsExpecting ? 1 : 0);
        if (loopList.Count == 0) noItemObj.Show("music", "Discovery.NoSongs", "Discovery.NoSongs.Advice");
        else noItemObj.Hide();
    }
}
