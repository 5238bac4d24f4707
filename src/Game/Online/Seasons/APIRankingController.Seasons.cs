using System.Text.Json.Nodes;
using Game.Profile;

namespace Game.Online;

// What is asked of the season, and what its answers change.
public partial class APIRankingController
{
    /// <summary>Tells of the season that runs; <see cref="MessageBusType.GetSeasonData"/> carries how long it has left.</summary>
    public void FetchSeasonRanking(Action<ResultDataSession>? cb) => Ask<ResultDataSession>("api/fetchSeason", null, answer =>
    {
        if (answer is { result_code: (int)ResultCode.Ok, data: { } season }) Enter(season, answer.time_left);
        else HandleErrorCode(answer.result_code, "api/fetchSeason");
        cb?.Invoke(answer);
    });

    public void GetTop100(Action<ResultDataTop100>? cb) => Ask<ResultDataTop100>("api/top", null, answer =>
    {
        if (answer.result_code != (int)ResultCode.Ok) HandleErrorCode(answer.result_code, "api/top");
        else if (answer.data is { } top)
        {
            listTopUser = top;
            MessageBus.Annouce(MessageBusType.GetTop100);
        }
        cb?.Invoke(answer);
    });

    public void GetRankMe(Action<ResultDataIndexMe>? cb)
    {
        var asked = Own();
        Ask<ResultDataIndexMe>("api/rankMe", asked, answer =>
        {
            if (answer.result_code == (int)ResultCode.Ok)
            {
                RankingData.curPoints = answer.battle_points;
                RankingData.UpdateRank(answer.rank_me);
                MessageBus.Annouce(MessageBusType.GetUserRank);
            }
            else
            {
                HandleErrorCode(answer.result_code, Words(asked));
            }
            PlayerDataService.Instance.ForceSave(true);
            cb?.Invoke(answer);
        });
    }

    /// <summary>Asks how a season ended for the player, and takes what they have won. Nobody has to ask about season 0.</summary>
    public void GetUserSeason(int season, Action<ResultDataUserSeason>? cb)
    {
        if (season == 0)
        {
            MessageBus.Annouce(MessageBusType.GetUserSeason);
            return;
        }
        var asked = Own();
        asked["season"] = season;
        Ask<ResultDataUserSeason>("api/getUserSeason", asked, answer =>
        {
            switch ((ResultCode)answer.result_code)
            {
                case ResultCode.ServerReward when answer.data is { } reward: Take(reward, season, answer); break;
                case ResultCode.StartNewSeason:
                    RankingData.ClaimReward(season, -1);
                    PlayerDataService.Instance.ForceSave(true);
                    break;
                case ResultCode.UserNotFound or ResultCode.Error or ResultCode.Ok: break;
                default: HandleErrorCode(answer.result_code, Words(asked)); break;
            }
            MessageBus.Annouce(MessageBusType.GetUserSeason);
            cb?.Invoke(answer);
        });
    }

    public void ReportClaimedToServer(int season, Action<ResultData>? cb = null)
    {
        var asked = Own();
        asked["season"] = season;
        Tell("api/setClaimed", asked, cb);
    }

    /// <summary>Adds what a ranked battle is worth to the season, when the player has opened an account only after it.</summary>
    /// <param name="index">The place, from 0.</param>
    public void PostScore(int point, int index, Action<ResultDataScore>? cb)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var asked = Own();
        asked["facebook_name"] = profile.facebook_name ?? "";
        asked["battle_points"] = point;
        asked["index"] = index;
        asked["level"] = profile.Level;
        asked["country"] = Country;
        asked["avatarType"] = Avatar;
        asked["avatarFrameType"] = Frame;
        if (SeasonTicket != null) asked["ticket"] = SeasonTicket;
        Tell("api/postScore", asked, cb, ResultCode.NeedUpdateProfile);
    }

    /// <summary>Changes how the player is shown to the others of the season.</summary>
    public void UpdateProfileFull(int level, string country, string curAvatar, string curFrame, Action<ResultData>? cb)
    {
        var asked = Own();
        asked["facebook_name"] = PlayerDataService.Instance.GetPlayerData().facebook_name ?? "";
        asked["level"] = level;
        asked["country"] = country;
        asked["avatarType"] = curAvatar;
        asked["avatarFrameType"] = curFrame;
        Tell("api/postProfile", asked, cb);
    }

    /// <param name="cb">Told all avatars that seasons give; null when nobody answered.</param>
    public void GetAllAvatarID(Action<List<string>?> cb) => Ask<ResultAllAvatarId>("api/getAllAvatar", null, answer => cb(answer.data));

    /// <summary>The newest season whose reward the player has not asked for; -1 for none.</summary>
    public int CheckIfLastSeasonGetReward() => RankingData.history.FindLast(static season => !season.claimed)?.season ?? -1;

    public void HandleErrorCode(int code, string data) => LogV2.LogError((ResultCode)code switch
    {
        ResultCode.NetworkError => "Ranking Api network error: ",
        ResultCode.ClientError => "Ranking Api error in callback: ",
        ResultCode.Request_Error => "Ranking Api data error: ",
        _ => "Ranking Api Unexpected error: ",
    } + data);

    private void Tell<T>(string path, JsonObject asked, Action<T>? cb, ResultCode alsoFine = ResultCode.Ok) where T : ResultData, new() => Ask<T>(path, asked, answer =>
    {
        if (answer.result_code != (int)ResultCode.Ok && answer.result_code != (int)alsoFine) HandleErrorCode(answer.result_code, Words(asked));
        cb?.Invoke(answer);
    });

    private static string Words(JsonObject asked) => asked.ToJsonString()[1..^1];

    private void Enter(SeasonRanking season, int timeLeft)
    {
        (serverSeason, seasonRewards, SeasonDuration) = (season.season, season.season_rewards, season.duration);
        // Shown nowhere: what a season pays is said when it is paid.
        foreach (var row in seasonRewards) row.diamond = row.coin = 0;
        RankingData.UpdateSeason(serverSeason);
        SetupPromotion();
        // A frame is worn through the season after the one that gave it.
        if (RankingData.history is [.., { claimed: true } newest] && newest.season < serverSeason - 1) SetFrame("");
        MessageBus.Annouce(MessageBusType.GetSeasonData, timeLeft);
    }

    private void Take(SeasonReward reward, int season, ResultDataUserSeason answer)
    {
        // The service has not heard of it: the player has it already.
        if (RankingData.history.Exists(entry => entry.season == season && entry.claimed))
        {
            ReportClaimedToServer(season);
            return;
        }
        foreach (var avatar in reward.avatar) RankingData.AddAvatar(avatar);
        if (answer.current_season == season + 1) SetFrame(reward.rank_frame);
        if (reward.diamond > 0) PlayerDataService.Instance.AddRuby(reward.diamond);
        if (reward.coin > 0) PlayerDataService.Instance.AddCoin(reward.coin);
        RankingData.ClaimReward(season, answer.final_rank);
        PlayerDataService.Instance.ForceSave(true);
        ReportClaimedToServer(season);
        MessageBus.Annouce(MessageBusType.GetUserSeasonReward, answer);
    }
}
