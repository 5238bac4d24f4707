using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Social;
using Stage.Drawing;
using Stage.Storage;

namespace Game.Gameplay.Scene;

// The revive offer on the lanes, beside the next score to beat.
public partial class GamePlaySceneController
{
    private const string NextRank = "Revive.NextRank", NextHighscore = "Revive.NextBest", TournamentEndKey = "tournament_endtime";

    /// <summary>What a revived run could reach next.</summary>
    private readonly record struct Target(string Key, int Number, Sprite? Icon, string TournamentRank = "", string LeaderboardRank = "");

    public void UpdateReviveTile()
    {
        if (GamePlayLoseLogic.Instance.GetDualLowestTile() is not [var lowest, ..]) return;
        reviveParent.IsOn = true;
        if (ABTestManager.Instance.ABTestNextEvolution.isUsingReviveScreen) ShowTarget(FindTarget(Counter.score));
        if (reviveTile != null && reviveTileOnlyForVIP != null)
        {
            var isFree = Counter.time_played < GamePlayCore.FreeReviveTime();
            reviveTile.Refresh(isFree ? ReviveTileKind.free : ReviveTileKind.vip, ReviveLane(lowest), cam, true);
            reviveTileOnlyForVIP.Node.IsOn = false;
        }
        if (cam != null) tileBG.Position = tileBG.Position with { Y = cam.Node.Position.Y };
    }

    internal static int ReviveLane(TileBase lowest)
    {
        if (lowest is BigTile) return 0;
        if (lowest.noteData is not { type: Charts.NoteDataType.Dual_Multi }) return lowest.lane;
        return lowest.lane switch { 1 => 3, 2 => 0, var lane => lane };
    }

    private void ShowTarget(Target? found)
    {
        nextRankCanvas.IsOn = found != null;
        if (found is not { } target) return;
        (textMilestone.Text, textNextScore.Text, nextRankImage.Sprite) = (Localization.Get(target.Key), target.Number.ToString(), target.Icon);
        (textTournamentRank.Text, textLeaderboardRank.Text) = (target.TournamentRank, target.LeaderboardRank);

        // In the half of the screen that the line leaves free.
        if (coreGamePlay.perfectLine is not { } line || cam == null || nextRankCanvas.Children.Count == 0) return;
        var panel = nextRankCanvas.Children[0].Get<Stage.Ui.Box>()!;
        var isLineLow = cam.WorldToScreen(new System.Numerics.Vector2(line.Position.X, line.Position.Y)).Y < Screen.Height / 2f;
        if (isLineLow == panel.Position.Y < 0) panel.Position = new System.Numerics.Vector2(0, -panel.Position.Y);
    }

    private Target? FindTarget(int current) => FindInTournament(current) ?? FindOwnBest(current) ?? FindInWorld(current) ?? FindFriend(current);

    private Target? FindInTournament(int current)
    {
        if (TournamentState.ranks.Length == 0 || DateText.Read(Preferences.GetText(TournamentEndKey)) is not { } end || GlobalService.Instance.GetCurrentTime() >= end) return null;
        var own = PlayerDataService.Instance.GetPlayerData().appsflyer_id;
        if (Array.Find(TournamentState.ranks, entry => entry.appsflyer_id == own) is not { } me) return null;
        var next = TournamentState.ranks.OrderBy(static entry => entry.score)
            .FirstOrDefault(entry => entry.score > me.score && entry.score > current && current >= 0.9f * entry.score);
        if (next == null) return null;
        var rank = Array.IndexOf(TournamentState.ranks, next) + 1;
        var badge = rank <= 3 ? rank - 1 : rank <= 10 ? 3 : 4;
        return new Target(NextRank, next.score, tournamentBadges.ElementAtOrDefault(badge), TournamentRank: rank <= 3 ? "" : rank.ToString());
    }

    private Target? FindOwnBest(int current)
    {
        var best = Song is { } song && PlayerDataService.Instance.GetSongData(song) is { } played ? Math.Max(played.score, played.scoreMult) : 0;
        return current < best ? new Target(NextHighscore, best - current, highscoreIcon) : null;
    }

    private Target? FindInWorld(int current)
    {
        if (LevelRankingService.Instance.globalLeaderboardWithMultiplier is not { index_me: >= 2 and < 200 } world || world.index_me - 2 >= world.data.Count) return null;
        var above = world.data[world.index_me - 2].score;
        return 0.8f * above > current ? new Target(NextRank, above, leaderboardRankIcon, LeaderboardRank: (world.index_me - 1).ToString()) : null;
    }

    private Target? FindFriend(int current)
    {
        if (Song is not { } song) return null;
        var friends = LevelRankingService.Instance.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId());
        var place = friends.FindLastIndex(friend => ScoreOf(friend) > current && 0.5f * ScoreOf(friend) <= current);
        return place < 0 ? null : new Target(NextRank, ScoreOf(friends[place]), leaderboardRankIcon, LeaderboardRank: (place + 1).ToString());

        static int ScoreOf(InfoPlayerInSong friend) => MultiplierSystem.ScoreThatCounts(friend.score, friend.scoreMult);
    }
}
