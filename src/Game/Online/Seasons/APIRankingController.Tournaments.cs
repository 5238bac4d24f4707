using System.Text.Json.Nodes;
using Game.Profile;

namespace Game.Online;

// The tournaments, where players are known by their install.
public partial class APIRankingController
{
    /// <summary>Adds an improved score to the player's entry in the tournament. Nobody waits for the answer.</summary>
    public void UpdateScore(string? tourId, int score) => api.SendRequest<ResultData>(uriTournament + "api/updateScore", new JsonObject
    {
        ["appsflyer_id"] = PlayerDataService.Instance.GetPlayerData().appsflyer_id ?? "", ["tournament_id"] = tourId ?? "", ["score"] = score,
    }, null);
}
