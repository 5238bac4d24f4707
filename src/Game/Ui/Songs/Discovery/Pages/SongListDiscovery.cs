using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A list of songs: an album, a genre, the favourites, or all songs of a row.</summary>
public sealed class SongListDiscovery : BaseListDiscovery
{
    /// <summary>What a list holds, as it is kept while one of its songs is played.</summary>
    internal const int Album = 1, Genre = 2, Favourites = 3, Artist = 5;

    private int _type;
    private string cacheKeyword = "", nextPageToken = "", troveID = "";
    private bool endOfList;

    public List<ConfigSongDataItem> dataSongs { get; private set; } = [];

    /// <param name="typePlayed">The kind of list: 0, or one of the constants.</param>
    /// <param name="pos">The song to begin with, and how far below the top it stands.</param>
    /// <param name="description">In place of how much of the list was played.</param>
    public void InitSongs(string title, int played, int total, List<ConfigSongDataItem> songs, Vector2 pos, int typePlayed, string description)
    {
        if (string.IsNullOrEmpty(description)) SetTitle(title, played, total, showPlayed: true);
        else SetTitleAndDescription(title, description);
        (nextPageToken, endOfList, troveID, cacheKeyword) = ("", true, "", "");
        Fill(songs, typePlayed, pos);
    }

    /// <summary>Shows a list that the content service knows too.</summary>
    public void InitSongsWithTrove(string title, int played, int total, int typePlayed, string keyword, List<ConfigSongDataItem> songlist,
        Vector2 pos, string pageToken, bool isEnd, string troveID)
    {
        SetTitle(title, played, total, showPlayed: true);
        (nextPageToken, endOfList, this.troveID, cacheKeyword) = (pageToken, isEnd, troveID, keyword);
        Fill(songlist, typePlayed, pos);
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
        pageToken = nextPageToken,
        endOfList = endOfList,
        troveID = troveID,
    };

    protected override void Created() => loopList.Kind = PartBoxes.Rows<SongCardUGUI>((card, index) => card.Show(dataSongs[index], "search", index + 1));

    protected override void Enabled() => MessageBus.Instance.Subscribe(MessageBusType.FavoriteChanged, OnFavoriteChanged);

    protected override void Disabled() => MessageBus.Instance.Unsubscribe(MessageBusType.FavoriteChanged, OnFavoriteChanged);

    /// <summary>The favourites without their heart leave their list.</summary>
    private void OnFavoriteChanged(Message message)
    {
        if (_type != Favourites) return;
        dataSongs = SongDiscoveryScrollview.Favourites();
        ShowCount();
    }

    private void Fill(List<ConfigSongDataItem> songs, int type, Vector2 pos)
    {
        _type = type;
        Node.IsOn = true;
        // The first row of a party's album stands for the album itself.
        if (songs is [{ packid: < 0 }, ..]) songs.RemoveAt(0);
        dataSongs = songs;
        ShowCount();
        loopList.GoTo(pos);
    }

    private void ShowCount()
    {
        loopList.Count = dataSongs.Count;
        if (dataSongs.Count == 0) noItemObj.Show("music", "Discovery.NoSongs", "Discovery.NoSongs.Advice");
        else noItemObj.Hide();
    }
}
