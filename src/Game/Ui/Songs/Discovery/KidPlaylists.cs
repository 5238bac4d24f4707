using Game.Analytics;

namespace Game.Ui.Songs;

/// <summary>Reports which shelf of kid mode a child opens.</summary>
internal static class KidPlaylists
{
    public static void LogDiscoverPlaylistClick(E_DISCOVERY type) => AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(
        "discover_playlist_click", new Dictionary<string, object?> { ["name"] = GetDiscoverPlaylistName(type) });

    private static string GetDiscoverPlaylistName(E_DISCOVERY type) => type switch
    {
        E_DISCOVERY.KID_RECENTLY => "recently_played",
        E_DISCOVERY.KID_FAVORITE => "favorite",
        E_DISCOVERY.KID_FUN => "time_to_play!",
        E_DISCOVERY.KID_NURSERY => "nurseryz_rhyme_fun",
        E_DISCOVERY.KID_WORLD => "let_see_the_world",
        E_DISCOVERY.KID_INSTRUMENTAL => "intelligence_instrumental",
        E_DISCOVERY.KID_ROAD => "roadtrip_jams",
        E_DISCOVERY.KID_PARTY => "kids_love_party",
        E_DISCOVERY.KID_PLAYGROUND => "playground_tunes",
        E_DISCOVERY.KID_POP => "pop_for_kids",
        _ => "",
    };
}
