using System.Numerics;
using Game.Config;
using Game.Content;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A shelf of songs: those played last, the popular ones, the favourites, those of the battles or those with the most stars.</summary>
public class SongDiscoveryScrollview : BaseDiscoveryScrollview
{
    /// <summary>More stars than a song can have mark records that are none.</summary>
    private const int MostStars = 5;

    public List<ConfigSongDataItem> datas { get; protected set; } = [];

    public override bool HasCells => datas.Count > 0;

    protected override Vector2 CellSize => new(300, 412);

    private E_DISCOVERY Kind => (E_DISCOVERY)_data.id;

    public override void Refresh()
    {
        datas = [.. Kind switch
        {
            E_DISCOVERY.RECENTLY_PLAY => Played().Take(_data.limit),
            E_DISCOVERY.POPULAR_SONG => PlayerDataService.Instance.PopularPos.Take(_data.limit),
            E_DISCOVERY.FAVORITE => Favourites().AsEnumerable().Reverse().Take(_data.limit),
            E_DISCOVERY.BATTLE_SONGS => PlayerDataService.Instance.OnlinePos.Take(_data.limit),
            E_DISCOVERY.CROWNS => MostStarred().Take(_data.limit),
            _ => [],
        }];
        ShowCells(datas.Count, datas.Count);
    }

    public override void OnSeeAllClicked()
    {
        if (datas.Count == 0) return;
        base.OnSeeAllClicked();
        var config = ConfigManager.Instance;
        switch (Kind)
        {
            case E_DISCOVERY.RECENTLY_PLAY: Open([.. Played()]); break;
            case E_DISCOVERY.POPULAR_SONG: OpenAtFirst([.. (config.configSongData?.records ?? []).OrderBy(static song => song.popularPos)]); break;
            case E_DISCOVERY.FAVORITE: Open(Favourites(), SongListDiscovery.Favourites); break;
            case E_DISCOVERY.BATTLE_SONGS: OpenAtFirst([.. config.configOnlineSong?.records ?? []]); break;
            case E_DISCOVERY.CROWNS: Open([.. MostStarred()]); break;
        }
    }

    /// <summary>The favourites in the order in which they were chosen; those that nobody knows any more are left out.</summary>
    internal static List<ConfigSongDataItem> Favourites() =>
        [.. PlayerDataService.Instance.GetPlayerData().GetListIdSongFavourite().Select(static id => Find(int.TryParse(id, out var number) ? number : 0, id)).OfType<ConfigSongDataItem>()];

    /// <summary>The songs played last, the newest first.</summary>
    internal static IEnumerable<ConfigSongDataItem> Played() =>
        PlayerDataService.Instance.GetPlayerData().ListSongPlayed.Select(static played => Find(played.songID, played.troveID)).OfType<ConfigSongDataItem>();

    protected override RowKind Cells() => Cells<SongDiscoveryItem>((cell, index) =>
    {
        cell.SetData(datas[index], _layout, _data);
        cell.SetTempPos(index + 1);
    });

    private static IEnumerable<ConfigSongDataItem> MostStarred() =>
        PlayerDataService.Instance.GetPlayerData().SongData.Values.Where(static played => played.star is > 0 and <= MostStars)
            .OrderByDescending(static played => played.star).Select(static played => Find(played.id, played.troveId)).OfType<ConfigSongDataItem>();

    private static ConfigSongDataItem? Find(int id, string troveID) =>
        ConfigManager.Instance.ConfigSongDataSummary.GetSongDataItem(id) ?? TroveHelper.Instance.GetSongDataFromCache(id, troveID);

    private void Open(List<ConfigSongDataItem> songs, int type = 0, int first = 0) =>
        _layout.ShowSongList(Title, 0, 0, songs, new Vector2(first, 0), type, skipAnim: false, "");

    /// <summary>Shows the whole list from the song with which the shelf begins.</summary>
    private void OpenAtFirst(List<ConfigSongDataItem> songs) => Open(songs, first: Math.Max(0, songs.FindIndex(song => song.id == datas[0].id)));
}
