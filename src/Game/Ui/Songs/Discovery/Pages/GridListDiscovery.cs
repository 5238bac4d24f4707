using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>All albums, artists, genres or playlists in a grid.</summary>
public sealed class GridListDiscovery : BaseListDiscovery
{
    internal const int Artists = 0, Albums = 1, Genres = 2, Playlists = 3, GivenPlaylists = 4;

    private RowKind? artistCells, albumCells, genreCells;
    private int type;
    private List<ConfigSongPackItem>? _dataAlbum;
    private List<GenreConfigInfo>? _dataGenre;
    private List<ConfigArtistDiscoveryItem>? _dataArtist;

    private float Width => Node.Box().Width;

    public void InitGridArtist(string title, List<ConfigArtistDiscoveryItem> artists, Vector2 pos)
    {
        (_dataArtist, _dataAlbum, _dataGenre) = (artists, null, null);
        var shape = GridShape.Artists(Width);
        artistCells ??= Cells<ArtistDiscoveryItem>(shape, (cell, index) =>
        {
            cell.SetData(_dataArtist![index], _layout, _layout.artistModel);
            cell.SetTempPos(index + 1);
        });
        Fill(Artists, title, shape, artistCells, artists.Count, pos);
    }

    public void InitGridAlbum(string title, List<ConfigSongPackItem> albums, Vector2 pos)
    {
        (_dataArtist, _dataAlbum, _dataGenre) = (null, albums, null);
        var shape = GridShape.Albums(Width);
        albumCells ??= Cells<AlbumDiscoveryItem>(shape, (cell, index) =>
        {
            cell.SetData(_dataAlbum![index], _layout, _layout.albumModel);
            cell.SetTempPos(index + 1);
        });
        Fill(Albums, title, shape, albumCells, albums.Count, pos);
    }

    public void InitGridGenre(string title, List<GenreConfigInfo> genres, Vector2 pos)
    {
        (_dataArtist, _dataAlbum, _dataGenre) = (null, null, genres);
        var shape = GridShape.Banners(Width);
        genreCells ??= Cells<GenreDiscoveryItem>(shape, (cell, index) =>
        {
            cell.SetData(_dataGenre![index], _layout, _layout.genreModel);
            cell.SetTempPos(index + 1);
        });
        Fill(Genres, title, shape, genreCells, genres.Count, pos);
    }

    /// <summary>Shows cells that another folder knows; it is asked for them again after a song.</summary>
    /// <param name="limit">How many the player may have: their cells begin with the way to a new one. 0 for those that come with the game.</param>
    public void InitGridPlaylist(string title, GridShape shape, RowKind cells, int count, int limit)
    {
        (_dataArtist, _dataAlbum, _dataGenre) = (null, null, null);
        Fill(limit > 0 ? Playlists : GivenPlaylists, title, shape, cells, 0, default);
        ShowPlaylists(count, limit);
    }

    /// <summary>There are more or fewer now, or one has another name.</summary>
    public void ShowPlaylists(int count, int limit)
    {
        loopList.Count = limit > 0 ? count + 1 : count;
        if (limit > 0) SetTitle(Title, count, limit, showPlayed: false);
    }

    public BackupGridDiscovery GetBackupGridList() => new()
    {
        title = Title,
        album = _dataAlbum,
        genre = _dataGenre,
        artist = _dataArtist,
        gridType = type,
        pos = loopList.Place(),
    };

    private static RowKind Cells<T>(GridShape shape, Action<T, int> show) where T : Part, new() =>
        new(shape.Cell.Y, static cell => cell.Box().BecomePart<T>(), (cell, index) => show(cell.Get<T>()!, index));

    private void Fill(int kind, string title, GridShape shape, RowKind cells, int count, Vector2 pos)
    {
        type = kind;
        SetTitle(title, 0, 0, showPlayed: true);
        (loopList.Kind, loopList.Columns, loopList.Spacing, loopList.Padding) = (cells, shape.Columns, shape.Spacing, shape.Padding(Width));
        loopList.Count = count;
        // Not before it has forgotten what it showed last.
        Node.IsOn = true;
        loopList.GoTo(pos.X < 0.001f ? default : pos);
    }
}
