using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Storage;

namespace Game.Social;

/// <summary>Keeps the player's best in the challenges and the world's, and tells the server of each new score.</summary>
public static class ChallengeScores
{
    public static readonly string[] Names = ["beginner", "skilled", "master"];

    /// <summary>The stored scores are new ones.</summary>
    public static event Action? Changed;

    public static void Start()
    {
        Changed = null;
        SongRun.Ended += static run =>
        {
            if (run.Mode is >= GAME_PLAY_MODE.CHALLENGE_BEGINNER and <= GAME_PLAY_MODE.CHALLENGE_MASTER && run.HasStarted) PostScore(Names[run.Mode - GAME_PLAY_MODE.CHALLENGE_BEGINNER], Counter.score);
        };
    }

    /// <summary>Asks for both kinds of scores. What is stored stands until the answers come.</summary>
    public static void Load() => MainThread.Answer(Ask(), static scores =>
    {
        if (scores.Own != null) Keep(ChallengeBestScore.OwnKey, scores.Own);
        if (scores.World != null)
        {
            var best = new ChallengeBestScore();
            foreach (var name in Names) best.SetScoreByName(name, scores.World.Of(name)?.FirstOrDefault()?.score ?? 0);
            Keep(ChallengeBestScore.WorldKey, best);
        }
        Changed?.Invoke();
    });

    /// <summary>The day's best players; null when they could not be had.</summary>
    public static void LoadBoard(string challenge, Action<ChallengeAnswers<UserCollectChallengeModel>?> callback) =>
        CloudCall.Ask<ChallengeAnswers<UserCollectChallengeModel>>("GetChallengeLeader", new() { ["challengeTypes"] = new[] { challenge } }, answer => callback(answer.result));

    public static void PostScore(string challenge, int score)
    {
        var own = ChallengeBestScore.Own;
        if (score > own.GetScoreByName(challenge))
        {
            own.SetScoreByName(challenge, score);
            Keep(ChallengeBestScore.OwnKey, own);
        }
        PlayerSignIn.Meet(isKnown =>
        {
            var profile = PlayerDataService.Instance.GetPlayerData();
            if (isKnown) _ = CloudCall.Ask<object>("AddScore", new()
            {
                ["device_id"] = SystemHelper.deviceUniqueID, ["facebook_id"] = profile.facebook_id, ["score"] = score, ["fbUsername"] = profile.facebook_name, ["challengeType"] = challenge,
            });
        });
    }

    private static async Task<(ChallengeBestScore? Own, ChallengeAnswers<UserCollectChallengeModel>? World)> Ask()
    {
        var question = new Dictionary<string, object?> { ["device_id"] = SystemHelper.deviceUniqueID, ["facebook_id"] = PlayerDataService.Instance.GetPlayerData().facebook_id, ["challengeTypes"] = Names };
        // The server knows players by their accounts; of nobody it says 0.
        var own = FacebookManager.Instance.IsLogin() ? (await CloudCall.Ask<ChallengeBestScore>("GetMyScore", question).ConfigureAwait(false)).result : null;
        var world = (await CloudCall.Ask<ChallengeAnswers<UserCollectChallengeModel>>("GetWordBestScore", question).ConfigureAwait(false)).result;
        return (own, world);
    }

    private static void Keep(string key, ChallengeBestScore scores) => Preferences.SetText(key, JsonMapper.Write(scores));
}
