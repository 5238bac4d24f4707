using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Storage;

namespace Game.Social;

/// <summary>Keeps the player's best in the challenges and the world's, and tells the server of each new score.</summary>
public static class ChallengeScores
{
    private const string OwnKey = "CHALLENGE_MYSCORE", WorldKey = "CHALLENGE_WORLDSCORE";

    public static readonly string[] Names = ["beginner", "skilled", "master"];

    /// <summary>The stored scores are new ones.</summary>
    public static event Action? Changed;

    public static ChallengeBestScore Own => Read(OwnKey);

    public static ChallengeBestScore World => Read(WorldKey);

    public static void Start()
    {
        Changed = null;
        SongRun.Ended += static run =>
        {
            if (run.Mode is >= GAME_PLAY_MODE.CHALLENGE_BEGINNER and <= GAME_PLAY_MODE.CHALLENGE_MASTER && run.HasStarted) PostScore(Names[run.Mode - GAME_PLAY_MODE.CHALLENGE_BEGINNER], Counter.score);
        };
    }

    /// <summary>Asks for both kinds of scores. What is stored stands until the answers come.</summary>
    public static async void Load()
    {
        var question = new Dictionary<string, object?> { ["device_id"] = SystemHelper.deviceUniqueID, ["facebook_id"] = PlayerDataService.Instance.GetPlayerData().facebook_id, ["challengeTypes"] = Names };
        // The server knows players by their accounts; of nobody it says 0.
        var own = FacebookManager.Instance.IsLogin() ? await Call<ChallengeBestScore>("GetMyScore", question).ConfigureAwait(false) : null;
        var world = await Call<ChallengeAnswers<UserCollectChallengeModel>>("GetWordBestScore", question).ConfigureAwait(false);
        MainThread.Do(() =>
        {
            if (own != null) Keep(OwnKey, own);
            if (world != null)
            {
                var best = new ChallengeBestScore();
                foreach (var name in Names) best.SetScoreByName(name, world.Of(name)?.FirstOrDefault()?.score ?? 0);
                Keep(WorldKey, best);
            }
            Changed?.Invoke();
        });
    }

    /// <summary>The day's best players; null when they could not be had.</summary>
    public static async void LoadBoard(string challenge, Action<ChallengeAnswers<UserCollectChallengeModel>?> callback)
    {
        var answer = await Call<ChallengeAnswers<UserCollectChallengeModel>>("GetChallengeLeader", new() { ["challengeTypes"] = new[] { challenge } }).ConfigureAwait(false);
        MainThread.Do(() => callback(answer));
    }

    public static void PostScore(string challenge, int score)
    {
        var own = Own;
        if (score > own.GetScoreByName(challenge))
        {
            own.SetScoreByName(challenge, score);
            Keep(OwnKey, own);
        }
        PlayerSignIn.Meet(async isKnown =>
        {
            var profile = PlayerDataService.Instance.GetPlayerData();
            if (isKnown) await Call<object>("AddScore", new()
            {
                ["device_id"] = SystemHelper.deviceUniqueID, ["facebook_id"] = profile.facebook_id, ["score"] = score, ["fbUsername"] = profile.facebook_name, ["challengeType"] = challenge,
            }).ConfigureAwait(false);
        });
    }

    internal static async Task<T?> Call<T>(string function, Dictionary<string, object?> parameters) where T : class
    {
        try
        {
            var answer = await ParseCloudClient.Instance.CallCloudFunctionConvertAsync<T>(function, parameters).ConfigureAwait(false);
            if (answer.code == 0) return answer.result;
            LogV2.LogError($"{function} error: {answer.error}");
        }
        catch (Exception error)
        {
            LogV2.LogError($"{function} error: {error.Message}");
        }
        return null;
    }

    private static ChallengeBestScore Read(string key) => JsonMapper.ReadOr(Preferences.GetText(key), static () => new ChallengeBestScore());

    private static void Keep(string key, ChallengeBestScore scores) => Preferences.SetText(key, JsonMapper.Write(scores));
}
