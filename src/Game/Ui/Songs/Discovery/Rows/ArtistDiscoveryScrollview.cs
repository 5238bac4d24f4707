using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A shelf of artists.</summary>
public sealed class ArtistDiscoveryScrollview : BaseDiscoveryScrollview
{
    public List<ConfigArtistDiscoveryItem> datas { get; private set; } = [];

    public override bool HasCells => datas.Count > 0;

    protected override Vector2 CellSize => new(ArtistDiscoveryItem.Width, ArtistDiscoveryItem.Width + ArtistDiscoveryItem.NameHeight);

    private static List<ConfigArtistDiscoveryItem> All => ConfigManager.Instance.configArtistDiscovery?.GetSortedArtist() ?? [];

    public override void Refresh()
    {
        var player = PlayerDataService.Instance;
        var played = player.GetSortedArtistPlayed().Select(static entry => (FindArtist(entry.Key), entry.Value));
        datas = [.. PlayedFirst.Order(All, played, artist => player.TotalSongArtist.GetValueOrDefault(artist.id)?.Count ?? 0).Take(_data.limit)];
        ShowCells(datas.Count, datas.Count);
    }

    public override void OnSeeAllClicked()
    {
        base.OnSeeAllClicked();
        ShowGridArtist(skipAnim: false);
    }

    public void ShowGridArtist(bool skipAnim) =>
        _layout.ShowGridArtist(Title, [.. All.Take(ConfigManager.Instance.configsFrb?.artistLimit ?? int.MaxValue)], default, skipAnim);

    public static ConfigArtistDiscoveryItem? FindArtist(string id) => ConfigManager.Instance.configArtistDiscovery?.GetArtistById(id);

    protected override RowKind Cells() => Cells<ArtistDiscoveryItem>((cell, index) =>
    {
        cell.SetData(datas[index], _layout, _data);
        cell.SetTempPos(index + 1);
    });
}
