/*
 * Once Start has subscribed to song improvements, a gain in points goes to the ranking server and
 * raises a flag on the popup, unless tournaments are off or it is the player's first day.
 */
using Game.Config;
using Game.Profile;
using Game.Social;

namespace Game.Online;

/// <summary>Adds what a player gains on songs to the tournament, from the second day on.</summary>
public static class TournamentScores
{
    public static void Start() => ProfileChanges.Song += Add;

    private static void Add(SongImprovement improvement)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (improvement.Points <= 0 || !ABTestManager.Instance.ABTestNextEvolution.isUsingTournament || IsFirstDay(profile)) return;
        APIRankingController.Instance.UpdateScore(profile.tournament_id, improvement.Points);
        TournamentPopup.callUpdateScore = true;
    }

    /// <summary>
    /// Compares calendar dates, not hours: who first played at 23:50 is past the first day ten
    /// minutes later.
    /// </summary>
    private static bool IsFirstDay(PlayerDataModel profile) => GlobalService.Instance.GetTimeLocal().Date <= profile.UserFirstPlayDate.Date;
}
