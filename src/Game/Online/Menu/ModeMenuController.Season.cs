/*
 * Runs the season part of the menu: InitData asks for the data, messages bring the answers, and
 * the clock counts the season down. With a login, the user's season is asked for first and its
 * answer triggers the fetch; without one, the fetch starts directly. The fetched season then
 * starts the clock and leads to requests for the top list and the player's own rank.
 */
using Game.App;
using Game.Config;
using Game.Social;

namespace Game.Online;

// The season: how long it lasts, and where the player stands in it.
public sealed partial class ModeMenuController
{
    private readonly SeasonClock clock = new();
    private bool calledFetchSeason;

    private static APIRankingController Ranking => APIRankingController.Instance;

    protected override void Update()
    {
        // The text is rewritten only when the clock reports a tick.
        if (!clock.Tick()) return;
        SetCountDownText();
        // The next season begins.
        if (clock.IsOver && isShown) InitData();
    }

    private void InitData()
    {
        season.Node.IsOn = BattleRankingSwitch.IsOn;
        if (!BattleRankingSwitch.IsOn) return;
        // Opens the way for one new fetch; CallFetchSeason closes it again.
        calledFetchSeason = false;
        ShowOwnRank();
        if (!FacebookManager.Instance.IsLogin())
        {
            CallFetchSeason();
            return;
        }
        // A season with an unclaimed reward is asked for before the current one; a negative result
        // means there is none.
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
        // Answers that arrive after the panel was left start no further request.
        if (isShown) CallFetchSeason();
    }

    private void OnGetSeasonData(Message message)
    {
        if (message.data is not int left)
        {
            LogV2.LogError("error get data from fetch season");
            return;
        }
        clock.Start(left);
        // Also set here because season data may arrive without CallFetchSeason having asked, and a
        // second fetch would then be needless.
        calledFetchSeason = true;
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

    private void SetCountDownText() => seasonRow.Show(Words.Of("922", APIRankingController.UserSeason), "trophy", second: Words.Plain(clock.Text));

    /// <summary>Points are kept for players with an account; all others are invited to have one.</summary>
    private void ShowOwnRank()
    {
        // The own row and the login row are never on together; without a login and with
        // useFacebookLogin off, both are hidden.
        var isIn = FacebookManager.Instance.IsLogin();
        (own.Node.IsOn, fbObj.Node.IsOn) = (isIn, !isIn && ConfigManager.Instance.configsFrb is { useFacebookLogin: true });
        if (isIn) own.SetData(RankingBattleModeModel.Own(), isOwn: true);
    }
}
