using Game.Analytics;
using Game.Config;

namespace Game.Playlists;

// Each search is reported once, with what the player did next.
public sealed partial class SearchLayout
{
    private const int Reported = 5;

    private static List<ConfigSongDataSimple> listSongResultSearchItem = [];
    private static List<ConfigArtistDiscoveryItem> listArtistResultSearchItem = [];
    private static string? lastSearchedKeyword;

    /// <summary>Letters deleted since the text last grew.</summary>
    private int charRemovedCount;

    public static void LogSongSearch(SearchFinishAction action)
    {
        var text = ConfigManager.Instance.CurrentSearchTxt;
        if (string.IsNullOrWhiteSpace(text) || text == lastSearchedKeyword) return;
        lastSearchedKeyword = text;

        Dictionary<string, string> names = [], ids = [];
        var first = listArtistResultSearchItem.Take(Reported).Select(static artist => (Id: "artist:" + artist.id, Name: artist.name))
            .Concat(listSongResultSearchItem.Take(Reported).Select(static song => (Id: "song:" + song.ID, Name: song.songName))).Take(Reported);
        foreach (var (id, name) in first)
        {
            var place = ids.Count + 1;
            (ids["result_id_pos_" + place], names["result_name_pos_" + place]) = (id, name);
        }
        AnalyticsHelper.Instance.LogSongSearch(text, action, listArtistResultSearchItem.Count + listSongResultSearchItem.Count, names, ids);
    }

    /// <summary>True when the player is deleting the text, and not mending a letter.</summary>
    private bool CountRemoved(string txt)
    {
        var before = ConfigManager.Instance.CurrentSearchTxt;
        if (txt.Length > before.Length) charRemovedCount = 0;
        if (string.IsNullOrWhiteSpace(before) || txt.Length >= before.Length || charRemovedCount > 1) return false;
        charRemovedCount += before.Length - txt.Length;
        return charRemovedCount > 1;
    }
}
