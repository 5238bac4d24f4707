using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Social;
using Stage.Frame;

namespace Game.Online;

// The season: how long it lasts, and where the player stands in it.
public sealed partial class ModeMenuController
{
    private const int MINUTE = 60_000;
    private const float SecondsAStep = 60;

    /// <summary>Milliseconds.</summary>
    private int timeLeft;

    private float timer;
    private bool startTimer, calledFetchSeason;

    public static bool IsRankingOn => ConfigManager.Instance.configsFrb?.defaultConfig.battleRankConfig.IsEnable() == true;

    private static APIRankingController Ranking => APIRankingController.Instance;

    protected override void Update()
    {
        if (!startTimer) return;
        timer += Time.Delta;
        if (timer < SecondsAStep) return;
        timer -= SecondsAStep;
        timeLeft = Math.Max(0, timeLeft - MINUTE);
        SetCountDownText();
        if (timeLeft > 0) return;
        // The next season begins.
        startTimer = false;
        if (isShown) InitData();
    }

    private void InitData()
    {
        season.Node.IsOn = IsRankingOn;
        if (!IsRankingOn) return;
        calledFetchSeason = false;
        ShowOwnRank();
        if (!FacebookManager.Instance.IsLogin())
        {
            CallFetchSeason();
            return;
        }
        var unclaimed = Ranking.CheckIfLastSeasonGetReward();
        Ranking.GetUserSeason(unclaimed >= 0 ? unclaimed : APIRankingController.UserSeason, null);
    }

    private void CallFetchSeason()
    {
        if (calledFetchSeason) return;
        calledFetchSeason = true;
        Ranking.FetchSeasonRanking(null);
    }

    private void OnUserSeason(Message message)
    {
        if (isShown) CallFetchSeason();
    }

    private void OnGetSeasonData(Message message)
    {
        if (message.data is not int left)
        {
            LogV2.LogError("error get data from fetch season");
            return;
        }
        (timer, timeLeft, startTimer, calledFetchSeason) = (0, left, left > 0, true);
        SetCountDownText();
        ShowOwnRank();
        if (isShown) AskForTop();
        if (isShown && FacebookManager.Instance.IsLogin()) Ranking.GetRankMe(null);
    }

    private void OnUserRank(Message message) => ShowOwnRank();

    private void OnPlayerDataSyncFinished(Message message)
    {
        ShowOwnRank();
        ShowPrizes();
    }

    private static void GetUserSeasonReward(Message message)
    {
        if (message.data is ResultDataUserSeason reward) SceneManager.Instance.OpenPopup(Scenes.BattleRankingSeasonEndedPopup, reward);
    }

    private void SetCountDownText() => seasonRow.Show(Words.Of("922", APIRankingController.UserSeason), "trophy", second: Words.Plain(SeasonClock.Text(timeLeft)));

    /// <summary>Points are kept for players with an account; all others are invited to have one.</summary>
    private void ShowOwnRank()
    {
        var isIn = FacebookManager.Instance.IsLogin();
        (own.Node.IsOn, fbObj.Node.IsOn) = (isIn, !isIn && ConfigManager.Instance.configsFrb is { useFacebookLogin: true });
        if (!isIn) return;
        var profile = PlayerDataService.Instance.GetPlayerData();
        own.SetData(new RankingBattleModeModel
        {
            id = profile.facebook_id ?? "", name = profile.facebook_name ?? "", avatar = APIRankingController.ShownAvatar, level = profile.Level,
            rank = APIRankingController.Rank, battlePoints = APIRankingController.Point, country = GeoLocationManager.GetCountryCode(),
        }, isOwn: true);
    }
}
