/*
 * Start hooks tournaments to the rest of the game: login enters the player, a new username is
 * passed on, and improved songs add stars and points. Add sends the points and raises
 * callUpdateScore; after a song run has ended, TellRank takes that flag down, looks up the ranks
 * and shows a toast for a better place or a chest that can be opened.
 */
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Game.Social;

namespace Game.Online;

/// <summary>Adds what a player gains on songs to the tournament, from the second day on, and tells how far it has brought them.</summary>
public static class TournamentScores
{
    private const int Running = 2;

    public static void Start()
    {
        ProfileChanges.Song += Add;
        SongRun.Ended += static _ => Async.Call(TellRank, NextRankNote.AfterResult);
        MessageBus.Instance.Subscribe(MessageBusType.LogedintoServer, static _ => Tournaments.Enter());
        MessageBus.Instance.Subscribe(MessageBusType.SetUsername, static _ =>
        {
            if (Tournaments.IsOn) APIRankingController.Instance.UpdateName(PlayerDataService.Instance.GetPlayerData().Username, null);
        });
    }

    private static void Add(SongImprovement improvement)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (!Tournaments.IsOpen) return;
        // Stands before the check of the points, so a song that brings stars or crowns without
        // points still counts, but only while the tournament runs.
        if (TournamentState.tournamentStatus == Running) profile.crownsTournament += improvement.Stars + improvement.Crowns;
        if (improvement.Points <= 0) return;
        APIRankingController.Instance.UpdateScore(profile.tournament_id, improvement.Points);
        TournamentState.callUpdateScore = true;
    }

    private static void TellRank()
    {
        if (!TournamentState.callUpdateScore || TournamentState.tournamentStatus != Running) return;
        TournamentState.callUpdateScore = false;
        // Kept now because the answer overwrites the rank before the callback runs.
        var before = GlobalService.Instance.tournamentRank;
        Tournaments.CheckRank((_, _) =>
        {
            var rank = GlobalService.Instance.tournamentRank;
            // A zero before means no rank was known, so any place is news. From 12 to 9 is told;
            // from 9 to 12 is not, and a waiting chest may be told instead.
            if (rank > 0 && (before == 0 || rank < before)) Toast.Show(Words.Of("Tour.Reached", rank), HomeTournamentItem.BadgeOf(rank));
            else if (Tournaments.HasClaimable) Toast.Show("Tour.Claim", "items/chest");
        });
    }
}
