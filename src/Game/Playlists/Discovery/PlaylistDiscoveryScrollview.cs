using System.Numerics;
using Game.Analytics;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>The shelf of the player's playlists, which begins with the way to a new one; or that of the playlists that come with the game.</summary>
public sealed class PlaylistDiscoveryScrollview : BaseDiscoveryScrollview, IPlaylistRow
{
    /// <summary>Two columns as wide as the page.</summary>
    private static readonly GridShape shape = new(2, new Vector2(488, 600), new Vector2(24, 30), 23, 10, 20);

    private RowKind? gridCells;
    private List<Playlist> all = [];

    public List<Playlist> datas { get; private set; } = [];

    public bool IsPersistentPlaylist => _data.id == (int)E_DISCOVERY.PLAYLIST_FOR_YOU;

    public override bool HasCells => !IsPersistentPlaylist || datas.Count > 0;

    protected override Vector2 CellSize => new(300, 412);

    private static PlaylistManager Manager => PlaylistManager.Instance;

    private int Limit => IsPersistentPlaylist ? 0 : Manager.LimitPlaylists;

    private int NewCells => IsPersistentPlaylist ? 0 : 1;

    public override void Refresh()
    {
        all = IsPersistentPlaylist ? Manager.PersistentPlaylists : Manager.Playlists;
        datas = [.. all.Take(_data.limit)];
        ShowCells(datas.Count + NewCells, datas.Count);
    }

    public override void OnSeeAllClicked()
    {
        base.OnSeeAllClicked();
        ShowGrid(skipAnim: false);
        AnalyticsHelper.Instance.LogNormalAnalytic("playlist_see_all_click", "location", IsPersistentPlaylist ? "playlist_for_you" : "my_playlist");
    }

    public bool Open(string? which, bool skipAnim)
    {
        var wanted = which switch
        {
            "FAVORITE" => Manager.Favourites,
            "PREMIUM" => Manager.Playlists.Find(static playlist => PlaylistManager.IsPlaylistGift(playlist.id)),
            _ => null,
        };
        if (wanted != null) PlaylistViewController.Create(wanted.id, "discovery");
        else ShowGrid(skipAnim);
        return wanted != null || which == null;
    }

    protected override RowKind Cells() => Cells<PlaylistGridView>((cell, index) =>
    {
        Show(cell, index, datas, PlaylistEventTracking.Location.discovery);
        cell.SetTempPos(index + 1);
    });

    /// <summary>It also keeps the grid up to date, which hides the row.</summary>
    protected override void Created()
    {
        Manager.OnPlaylistChanged += OnChanged;
        Manager.OnLoaded += OnChanged;
    }

    protected override void Destroyed()
    {
        if (PlaylistManager.instance is not { } manager) return;
        manager.OnPlaylistChanged -= OnChanged;
        manager.OnLoaded -= OnChanged;
    }

    [Template(DiscoveryScrollview.PlaylistRow)]
    private static void Build(Node row) => row.Box().BecomePart<PlaylistDiscoveryScrollview>();

    private void ShowGrid(bool skipAnim)
    {
        gridCells ??= new RowKind(shape.Cell.Y, static cell => cell.Box().BecomePart<PlaylistGridView>(),
            (cell, index) => Show(cell.Get<PlaylistGridView>()!, index, all, PlaylistEventTracking.Location.playlist_category));
        _layout.ShowGridPlaylist(Title, shape, gridCells, all.Count, Limit, skipAnim);
    }

    private void Show(PlaylistGridView cell, int index, List<Playlist> playlists, PlaylistEventTracking.Location from)
    {
        if (index < NewCells) cell.SetAddPlaylistItem(_layout, _data, from, () => ShowGrid(skipAnim: true));
        else cell.SetData(playlists[index - NewCells], _layout, _data);
    }

    private void OnChanged(PlaylistManager sender, PlaylistEventArgs args)
    {
        Refresh();
        _layout.RefreshGridPlaylist(gridCells, all.Count, Limit);
    }
}
