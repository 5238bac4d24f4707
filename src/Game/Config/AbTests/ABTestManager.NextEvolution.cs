using Stage.Storage;

namespace Game.Config;

// The features that three tests switch together.
public partial class ABTestManager
{
    private AbTestNextEvolution? first;
    private AbTestNextEvolution? second;
    private AbTestNextEvolution? shards;
    private AbTestNextEvolution? result;

    /// <summary>The setting that opens tournaments and playlists, which the game keeps closed.</summary>
    public static bool DeveloperFeatures { get; set; } = Settings.Get("DEVELOPER_FEATURES") is "1" or "true" or "True";

    /// <summary>The merged feature set; callers share one record.</summary>
    public AbTestNextEvolution ABTestNextEvolution
    {
        get
        {
            if (first == null && (first = Record<AbTestNextEvolution>(ABName.AB_NEXT_EVOLUTION)) != null) result = first.Clone();
            second ??= Record<AbTestNextEvolution>(ABName.AB_NEXT_EVOLUTION_2);
            shards ??= Record<AbTestNextEvolution>(ABName.AB_NEXT_EVOLUTION_SONGSHARD_REVAMP);
            result ??= AbTestNextEvolution.Default.Clone();
            Merge(result, second ?? AbTestNextEvolution.Default, shards ?? AbTestNextEvolution.Default);
            return result;
        }
    }

    private static void Merge(AbTestNextEvolution all, AbTestNextEvolution more, AbTestNextEvolution shards)
    {
        all.isUsingMultiplier |= more.isUsingMultiplier;
        all.isUsingLeaderboard |= more.isUsingLeaderboard;
        all.isUsingResultScreen |= more.isUsingResultScreen;
        all.isUsingReviveScreen |= more.isUsingReviveScreen;
        all.isUsingBooster = all.isUsingMission = true;
        all.isUsingTournament = DeveloperFeatures;
        all.isUsingSongShard = shards.isUsingSongShard;
        all.shardClaimPerRank = shards.shardClaimPerRank;
        all.unlockShard = shards.unlockShard;
        all.dailyShard = shards.dailyShard;
        all.maxSongResult = shards.maxSongResult;
    }
}
