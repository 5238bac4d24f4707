using Game.Config;
using Game.Content;

namespace Game.Playlists;

/// <summary>The songs behind the ids of a playlist. Those of this device are there at once; the content service is only asked for the rest.</summary>
internal static class PlaylistSongs
{
    /// <param name="ids">Content ids, read again when the service answers.</param>
    /// <param name="show">Told the songs in their order, and once more when the service had others.</param>
    public static void Find(List<string> ids, Action<List<ConfigSongDataItem>> show)
    {
        List<ConfigSongDataItem> here = [.. ids.Select(static id => TroveHelper.Instance.GetSongDataFromCache(0, id)).OfType<ConfigSongDataItem>()];
        show(here);
        List<string> missing = [.. ids.Except(here.Select(static song => song.troveID))];
        if (missing.Count == 0 || !TroveConstant.IsWithinReach) return;
        TroveHelper.Instance.GetSongsByIds(missing, static error => LogV2.LogWarning("Songs of a playlist: " + error), (found, _, _, _) =>
        {
            if (found.Count == 0) return;
            var known = here.Concat(found).DistinctBy(static song => song.troveID).ToDictionary(static song => song.troveID);
            show([.. ids.Select(known.GetValueOrDefault).OfType<ConfigSongDataItem>()]);
        }, missing.Count);
    }
}
