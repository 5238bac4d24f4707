using System.Text.Json.Nodes;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Online;

/// <summary>
/// The seasons of ranked battles: asks their service, keeps what it says of the season, and brings the player's record up to it. Whoever
/// shows a season listens for <see cref="MessageBusType.GetSeasonData"/> and the kinds that follow it.
/// </summary>
/// <remarks>The settings "RankingUrl" and "TournamentUrl" name other services than the game's own server.</remarks>
public sealed partial class APIRankingController
{
    private static APIRankingController? instance;

    private readonly APIRankingClient api = new();
    private string uriBattleRanking = "ranking/", uriTournament = "tournament/";

    public static APIRankingController Instance => instance ??= new APIRankingController();

    /// <summary>The best players, as last told; null before.</summary>
    public List<UserRankingModel>? listTopUser { get; private set; }

    /// <summary>What the season gives, the best ranks first.</summary>
    public List<SeasonReward> seasonRewards { get; private set; } = [];

    /// <summary>In days.</summary>
    public int SeasonDuration { get; private set; }

    public int serverSeason { get; private set; }

    /// <summary>The same in words, for the ranks that win the same.</summary>
    public List<PromotionText> promotions { get; } = [];

    /// <summary>What the last ranked battle is worth, for a player who had no account in it; null for all others, whose battles count by themselves.</summary>
    public string? SeasonTicket { get; set; }

    public static void Start()
    {
        instance = new APIRankingController();
        instance.Initialize(Settings.Get("RankingUrl", ""), Settings.Get("TournamentUrl", ""), Settings.Secret("RankingAccessKey") ?? "");
    }

    /// <param name="url">Ends in "/"; empty for the game's own server, as the one of the tournaments.</param>
    public void Initialize(string url, string urlTournament, string key)
    {
        if (url.Length > 0) uriBattleRanking = url;
        if (urlTournament.Length > 0) uriTournament = urlTournament;
        api.accessKey = key;
    }

    private static JsonObject Own(string first = "facebook_id") => new() { [first] = PlayerDataService.Instance.GetPlayerData().facebook_id ?? "" };

    private static string Country => GeoLocationManager.GetCountryCode();

    private void Ask<T>(string path, JsonObject? data, Action<T> then) where T : ResultData, new() => api.SendRequest(uriBattleRanking + path, data, then);
}
