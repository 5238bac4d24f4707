namespace Game.Ui.Songs;

// Links from quests, notifications and pop-ups to a place inside discovery.
public sealed partial class DiscoveryScrollview
{
    /// <param name="paths">ALBUM, GENRE, ARTIST or PLAYLIST, and then which.</param>
    /// <returns>Whether that place was there; all of its kind are shown when it was not.</returns>
    public bool Navigate(string[] paths, bool skipAnim)
    {
        LayoutDiscovery.ForgetState();
        if (!isInitScrollView) InitScrollview();
        var wanted = paths.ElementAtOrDefault(1);
        return paths.FirstOrDefault() switch
        {
            "ALBUM" => GoToAlbum(wanted, paths.ElementAtOrDefault(2), skipAnim),
            "GENRE" => GoToGenre(wanted, skipAnim),
            "ARTIST" when wanted != null => Search(wanted),
            "ARTIST" => Show<ArtistDiscoveryScrollview>(row => row.ShowGridArtist(skipAnim)),
            "PLAYLIST" => PlaylistsOf(E_DISCOVERY.MY_PLAYLISTS)?.Open(wanted, skipAnim) == true,
            _ => false,
        };
    }

    internal IPlaylistRow? PlaylistsOf(E_DISCOVERY kind) => scrollviews.Find(row => row._data.id == (int)kind) as IPlaylistRow;

    private bool GoToAlbum(string? id, string? songId, bool skipAnim)
    {
        if (id == null || AlbumDiscoveryScrollview.FindAlbum(id) is not { } album)
            return Show<AlbumDiscoveryScrollview>(row => row.ShowGridAlbum(skipAnim)) && id == null;
        var song = songId == null ? 0 : album.FindSongIndex(songId);
        ScrollTo(E_DISCOVERY.ALBUM);
        _layout.ShowAlbum(album, Math.Max(0, song), FindModel(E_DISCOVERY.ALBUM), skipAnim);
        return song >= 0;
    }

    private bool GoToGenre(string? id, bool skipAnim)
    {
        if (id == null || GenreDiscoveryScrollview.FindGenre(id) is not { } genre)
            return Show<GenreDiscoveryScrollview>(row => row.ShowGridGenre(skipAnim)) && id == null;
        ScrollTo(E_DISCOVERY.GENRE);
        _layout.ShowGenre(genre, 0, FindModel(E_DISCOVERY.GENRE), skipAnim);
        return true;
    }

    private bool Search(string text)
    {
        _layout.ShowSearchResult(text);
        return true;
    }

    /// <summary>False when the layout has no row of that kind.</summary>
    private bool Show<T>(Action<T> open) where T : DiscoveryRow
    {
        if (scrollviews.OfType<T>().LastOrDefault() is not { } row) return false;
        ScrollTo((E_DISCOVERY)row._data.id);
        open(row);
        return true;
    }

    private void ScrollTo(E_DISCOVERY kind)
    {
        if (scrollviews.FindLast(row => row._data.id == (int)kind) is { HasCells: true } row) Scroll.JumpTo(new(0, -row.Box.Position.Y - Gap));
    }
}
