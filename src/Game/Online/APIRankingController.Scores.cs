using System.Text.Json.Nodes;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Storage;
using Stage.Web;

namespace Game.Online;

public partial class APIRankingController
{
    /// <summary>Adds an improved score to the player's entry in the tournament. Nobody waits for the answer.</summary>
    public static void UpdateScore(string? tourId, int score)
    {
        if (ConfigManager.Instance.configsFrb is not { tournamentUrl.Length: > 0 } remote) return;

        var key = Settings.Secret("RankingAccessKey") ?? "";
        var data = new JsonObject
        {
            ["appsflyer_id"] = PlayerDataService.Instance.GetPlayerData().appsflyer_id ?? "",
            ["tournament_id"] = tourId ?? "",
            ["score"] = score,
        };
        WebRequest.PostForm(remote.tournamentUrl + "api/updateScore",
            [new("accessKey", key), new("version", GameConsts.VERSION), new("data", data.ToJsonString())]).WithHeader("accesskey", key).Send();
    }
}
