namespace Game.Analytics;

/// <summary>What the player waited for.</summary>
public enum LoadingType
{
    first_install_loading = 0,
    initial_loading = 1,
    song_select_loading = 2,
    result_songlist_loading = 3,
    result_retry_loading = 4,
    result_nextsong_loading = 5,
    result_unidentify = 6,
}
