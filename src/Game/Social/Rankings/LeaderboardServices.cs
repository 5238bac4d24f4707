using Game.Services;
using Stage.Storage;
using Stage.Web;

namespace Game.Social;

/// <summary>Asks how the world or a country ranks over all songs.</summary>
/// <remarks>The setting "LeaderboardUrl" names another service than the game's own server.</remarks>
public static class LeaderboardServices
{
    private const string BundleId = "chordara", Global = "global";
    private const int MostRows = 100;

    /// <summary>The best hundred; null when nobody answered.</summary>
    /// <param name="country">In two letters; null for the world.</param>
    public static void GetLeaderboard(LeaderboardSortCriteria criteria, string? country, Action<List<LeaderboardResponse.LeaderboardItem>?> callback) =>
        MainThread.Answer(Ask(criteria, country, $"offset=0&limit={MostRows}"), callback);

    /// <summary>The player's own entry, wherever it is; null without one.</summary>
    public static void GetOwn(LeaderboardSortCriteria criteria, string? country, Action<LeaderboardResponse.LeaderboardItem?> callback) =>
        MainThread.Answer(Ask(criteria, country, "offset=0&limit=1&firebaseId=" + Uri.EscapeDataString(FacebookManager.Instance.UserID)), rows => callback(rows?.FirstOrDefault()));

    private static async Task<List<LeaderboardResponse.LeaderboardItem>?> Ask(LeaderboardSortCriteria criteria, string? country, string part)
    {
        try
        {
            var address = Settings.Get("LeaderboardUrl") is { Length: > 0 } set ? set : await OwnServer.Address().ConfigureAwait(false);
            var key = $"leaderboard:{BundleId}:{(string.IsNullOrEmpty(country) ? Global : country.ToLowerInvariant())}:highest:{MetricOf(criteria)}";
            using var request = WebRequest.Get($"{address}spin-off/leaderboards?bundleId={BundleId}&key={Uri.EscapeDataString(key)}&{part}");
            await request.Send().Finished.ConfigureAwait(false);
            if (request.Error == null) return JsonMapper.Read<LeaderboardResponse>(request.Text)?.body;
            LogV2.LogError(LogV2Type.HTTP_REQUEST, "Leaderboard: " + request.Error);
        }
        catch (Exception error)
        {
            LogV2.LogException(error);
        }
        return null;
    }

    private static string MetricOf(LeaderboardSortCriteria criteria) => criteria switch
    {
        LeaderboardSortCriteria.CrownCount => "crown_star",
        LeaderboardSortCriteria.HighestScore => "score_star",
        LeaderboardSortCriteria.UniqueSongCount => "unique_song_star",
        _ => "star_crown",
    };
}
