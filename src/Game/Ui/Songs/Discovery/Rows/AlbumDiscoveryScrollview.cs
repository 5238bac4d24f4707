using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A shelf of albums, two above each other.</summary>
public sealed class AlbumDiscoveryScrollview : BaseDiscoveryScrollview
{
    public List<ConfigSongPackItem> datas { get; private set; } = [];

    public override bool HasCells => datas.Count > 0;

    protected override Vector2 CellSize => new DoubleAlbumDiscoveryItem().NaturalSize;

    private static List<ConfigSongPackItem> All => ConfigManager.Instance.configSongPack?.GetSortedPack() ?? [];

    public override void Refresh()
    {
        var packs = ConfigManager.Instance.configSongPack;
        var played = PlayerDataService.Instance.GetSortedAlbumPlayed().Select(entry => (packs?.GetPackById(entry.Key), entry.Value));
        // An album without songs of its own is never played through.
        datas = [.. PlayedFirst.Order(All, played, static album => album.SongIDs.Count == 0 ? int.MaxValue : album.SongIDs.Count).Take(_data.limit)];
        ShowCells((datas.Count + 1) / 2, datas.Count);
    }

    public override void OnSeeAllClicked()
    {
        base.OnSeeAllClicked();
        ShowGridAlbum(skipAnim: false);
        AnalyticsHelper.Instance.LogBottomClickWithAccum("discover.album.seeall");
    }

    public void ShowGridAlbum(bool skipAnim) => _layout.ShowGridAlbum(Title, All, default, skipAnim);

    /// <param name="albumID">Its number, or its id at the content service.</param>
    public static ConfigSongPackItem? FindAlbum(string albumID) => ConfigManager.Instance.configSongPack?.GetAllPacks().Find(album => album.IsMatchID(albumID));

    protected override RowKind Cells() => Cells<DoubleAlbumDiscoveryItem>((cell, index) =>
        cell.SetData(datas[2 * index], datas.ElementAtOrDefault(2 * index + 1), _layout, _data, 2 * index + 1));
}
