using System.Text.Json.Nodes;
using Game.Profile;
using Stage.Frame;

namespace Game.Online;

// The tournaments, where players are known by their install.
public partial class APIRankingController
{
    private const float BetweenRankChecks = 3;

    /// <summary>When the ranks were last asked for.</summary>
    private double timeCheckCurTour = -35;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>Enters a tournament: the one of that id, or the one that runs.</summary>
    public void CheckTournament(string? nameNe, string? tourId, Action<string>? onSuccess, Action<string>? onError)
    {
        var data = Entrant(tourId);
        data["facebook_id"] = Player.facebook_id ?? "";
        data["name"] = nameNe ?? "";
        data["country"] = Country;
        data["multiplier"] = MultiplierSystem.CurrentMultiplier;
        data["first_score"] = Player.first_score;
        ProcessDataTour("api/checkTournament", data, onSuccess, onError);
    }

    /// <summary>The ranks as they are now. Who asks again within some seconds gets an empty text at once.</summary>
    public void CheckCurRank(string? tourId, Action<string>? onSuccess, Action<string>? onError = null)
    {
        if (Time.RealNow - timeCheckCurTour <= BetweenRankChecks)
        {
            onSuccess?.Invoke("");
            return;
        }
        timeCheckCurTour = Time.RealNow;
        ProcessDataTour("api/checkRank", Entrant(tourId), onSuccess, onError);
    }

    /// <summary>Adds an improved score to the player's entry. Nobody waits for the answer.</summary>
    public void UpdateScore(string? tourId, int score)
    {
        var data = Entrant(tourId);
        data["score"] = score;
        ProcessDataTour("api/updateScore", data, null, null);
    }

    /// <summary>Asks for the reward of a tournament that has ended. Whoever asks again is told the same.</summary>
    public void ClaimReward(string? tourId, Action<string>? onSuccess, Action<string>? onError) => ProcessDataTour("api/claimReward", Entrant(tourId), onSuccess, onError);

    public void UpdateName(string nameNe, Action<string>? onSuccess) => ProcessDataTour("api/updateName", new JsonObject
    {
        ["appsflyer_id"] = Player.appsflyer_id ?? "", ["facebook_id"] = Player.facebook_id ?? "", ["name"] = nameNe, ["country"] = Country, ["multiplier"] = MultiplierSystem.CurrentMultiplier,
    }, onSuccess, null);

    public void GetRewardConfig(Action<string>? onSuccess, Action<string>? onError = null) => ProcessDataTour("api/getRewards", [], onSuccess, onError);

    public void HandleErrorCodeTournament(int code, string data) => LogV2.LogError((ResultCodeTour)code switch
    {
        ResultCodeTour.AccessDenied => "Tournament cannot connect: " + data,
        ResultCodeTour.UserNotFound => "Tournament user not found: " + Player.appsflyer_id,
        ResultCodeTour.Request_Error => "Tournament Api data error: " + data,
        _ => "Ranking Api Unexpected error: " + data,
    });

    private static JsonObject Entrant(string? tourId) => new() { ["appsflyer_id"] = Player.appsflyer_id ?? "", ["tournament_id"] = tourId ?? "" };

    private void ProcessDataTour(string path, JsonObject data, Action<string>? onSuccess, Action<string>? onError) => api.SendRequest<ResultData>(uriTournament + path, data, answer =>
    {
        switch ((ResultCodeTour)answer.result_code)
        {
            case ResultCodeTour.Ok: onSuccess?.Invoke(answer.rawdata); return;
            case ResultCodeTour.TournamentNotFound:
                if (TournamentResponseData.Read(answer.rawdata) is { } next) Tournaments.KeepNextDate(next);
                break;
            default: HandleErrorCodeTournament(answer.result_code, Words(data)); break;
        }
        onError?.Invoke(answer.detail);
    });
}
