/*
 * Loads the season in a chain of requests: InitData signs the player in and may ask for their
 * season result, FetchSeason starts the clock, and LoadTop fills the list. The chain sets
 * isLoading at its start and EndLoading clears it, so no second chain runs beside it. Update
 * drives what comes later: a pull on the list repeats LoadTop alone, and a clock that runs out
 * starts the whole chain again. ShowOwn draws the player's own row apart from the list, after
 * sign-in, after new rows and on the messages heard here.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Social;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>The ranking of the season: how long it lasts, the best hundred, and the player's own place.</summary>
public sealed class RankingLeaderboardScreen : SVView
{
    private const float TIMER_RELOAD = 60, Pull = 120;

    private readonly List<RankingBattleModeModel> dataRanking = [];
    private readonly SeasonClock clock = new();
    private Page page = null!;
    private Row season = null!;
    private OwnRank own = null!;
    private Row fbObj = null!;
    private Waiting? waiting;

    /// <summary>
    /// Starts a full minute in the past, so that a pull is not held back before the list has been
    /// asked for at all.
    /// </summary>
    private double askedAt = -TIMER_RELOAD;
    private bool isPulled, isLoading;

    private static APIRankingController Ranking => APIRankingController.Instance;

    public override void OnEnableFS()
    {
        this.Hear(MessageBusType.GetUserRank, ShowOwn);
        this.Hear(MessageBusType.SetUserAvatar, ShowOwn);
        this.Hear(MessageBusType.PlayerDataSyncFinished, ShowOwn);
        InitData();
    }

    public override void OnClose()
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("battleranking_exit");
        base.OnClose();
    }

    protected override void Update()
    {
        FollowPull();
        // Tick is true once a minute, also on the step that uses up the last of the time. From
        // 90,000 ms the steps leave 30,000 and then -30,000, and the second one finds IsOver and
        // loads anew. After that Tick stays false until Start is called, so the reload is not
        // asked for on every frame.
        if (!clock.Tick()) return;
        ShowTime();
        // The next season has begun.
        if (clock.IsOver) InitData();
    }

    /// <summary>First what the last season has brought, then the season that runs, then its best players.</summary>
    private void InitData()
    {
        if (isLoading) return;
        isLoading = true;
        page.Empty.Hide();
        if (dataRanking.Count == 0) page.ShowWaiting(ref waiting, true);
        PlayerSignIn.Meet(isMet =>
        {
            // The answer may come when the screen is already gone, and its parts must not be
            // touched then.
            if (IsDestroyed) return;
            ShowOwn();
            if (!isMet)
            {
                // Without a sign-in the player's own result is left out, but the season and its
                // list are still fetched.
                FetchSeason();
                return;
            }
            var unclaimed = Ranking.CheckIfLastSeasonGetReward();
            // A result of 0 or more from the check goes before UserSeason: 4 asks for season 4, -1
            // falls back to UserSeason. If that leaves 0, the request is skipped. FetchSeason
            // follows whatever the answer says.
            var asked = unclaimed >= 0 ? unclaimed : APIRankingController.UserSeason;
            if (asked == 0) FetchSeason();
            else Ranking.GetUserSeason(asked, _ => FetchSeason());
        });
    }

    private void FetchSeason() => Ranking.FetchSeasonRanking(answer =>
    {
        if (IsDestroyed) return;
        if (answer.result_code != (int)ResultCode.Ok)
        {
            // The chain breaks off here, so loading has to be ended by hand: while isLoading is
            // true, InitData and FollowPull both do nothing.
            EndLoading(isThere: false);
            return;
        }
        clock.Start(answer.time_left);
        ShowTime();
        LoadTop();
    });

    private void LoadTop()
    {
        // Taken when the request goes out, not when it is answered, so a failed one counts towards
        // the minute too.
        askedAt = Time.RealNow;
        Ranking.GetTop100(answer =>
        {
            if (IsDestroyed) return;
            // The list is filled before EndLoading, which goes by the number of rows to decide
            // whether the page is empty.
            if (answer is { result_code: (int)ResultCode.Ok, data: { } top }) LoadLeaderboard(top);
            EndLoading(answer.result_code == (int)ResultCode.Ok);
            if (FacebookManager.Instance.IsLogin()) Ranking.GetRankMe(null);
        });
    }

    /// <summary>
    /// Rows from an earlier load stay when a later one fails. Only with nothing listed does the
    /// page say why: no players yet, or no connection with InitData as the way to try again.
    /// </summary>
    private void EndLoading(bool isThere)
    {
        isLoading = false;
        page.ShowWaiting(ref waiting, false);
        if (dataRanking.Count > 0) return;
        if (isThere) page.Empty.Show("trophy", "Rank.Empty", "Season.Empty");
        else page.Empty.ShowNoConnection(InitData);
    }

    private void LoadLeaderboard(List<UserRankingModel> top)
    {
        dataRanking.Clear();
        // The model carries no rank, so the place in the answer gives it: index 0 becomes rank 1.
        // This relies on the service sending the best first.
        dataRanking.AddRange(top.Select(static (player, i) => RankingBattleModeModel.Of(player, i + 1)));
        page.List.Count = dataRanking.Count;
        page.List.Refresh();
        ShowOwn();
    }

    private void ShowRow(RankRow row, int index) => Show(row, dataRanking[index], dataRanking[index].id == RankingRows.OwnId);

    private static void Show(RankRow row, RankingBattleModeModel player, bool isOwn)
    {
        row.SetData(player, isOwn);
        // A player without battle points is looked up as rank 0 whatever their place, so the band
        // does not follow from the place alone.
        var band = Ranking.GetPromotionData(player.battlePoints > 0 ? player.rank : 0);
        if (band == PromotionText.None) row.Prize(null);
        else row.Prize(PrizeBand.ArtOf(band), () => SceneManager.Instance.OpenPopup(Scenes.BattleRankingSeasonRulePopup, band));
    }

    private void ShowOwn(Message? message = null)
    {
        // Signed in to Facebook, the own row shows; otherwise the login row does, provided the
        // config is there and allows it. Both can be hidden, but they are not shown together.
        var isIn = FacebookManager.Instance.IsLogin();
        (own.Node.IsOn, fbObj.Node.IsOn) = (isIn, !isIn && ConfigManager.Instance.configsFrb is { useFacebookLogin: true });
        if (!isIn) return;
        var index = dataRanking.FindIndex(static row => row.id == RankingRows.OwnId);
        // Outside the list the index is -1, and the data comes from Own() instead of a listed row.
        Show(own.Show(index), index >= 0 ? dataRanking[index] : RankingBattleModeModel.Own(), isOwn: true);
    }

    private void ShowTime()
    {
        page.Header.Show(Words.Of("922", APIRankingController.UserSeason));
        season.Show(Words.Plain(clock.Text), "clock", second: "Season.Help");
    }

    private void RuleClicked()
    {
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_INFO_CLICK);
        SceneManager.Instance.OpenPopup(Scenes.BattleRankingSeasonRulePopup);
    }

    private static void loginFacebook()
    {
        AnalyticsHelper.Instance.LogFBLoginClick("battle");
        CloudLogin.LoginFacebook();
    }

    /// <summary>The list pulled down and let go asks anew, though not more often than once a minute.</summary>
    private void FollowPull()
    {
        var offset = page.List.Scroll.Offset.Y;
        // Passing 120 arms the reload, and coming back to 30 or less lets it go. Offsets of -130,
        // -80 and -25 arm it, wait, and then ask.
        if (offset < -Pull) isPulled = true;
        if (!isPulled || offset < -Pull / 4) return;
        // Cleared before the checks below, so a pull that comes too early is dropped rather than
        // kept until the minute is over.
        isPulled = false;
        if (isLoading || Time.RealNow - askedAt < TIMER_RELOAD) return;
        isLoading = true;
        LoadTop();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.RankingLeaderboardScreen))]
    private static void Build(Node node) => node.Add<RankingLeaderboardScreen>(screen =>
    {
        screen.page = Page.Build(node, "953", screen.OnKeyBack);
        screen.page.Header.Action("gift", screen.RuleClicked);
        screen.season = screen.page.AddHead<Row>().Show("Season.Help", "clock");
        screen.page.List.Kind = PartBoxes.Rows<RankRow>(screen.ShowRow);
        screen.own = OwnRank.Build(screen.page.List, screen.page.Box);
        screen.fbObj = screen.page.Box.AddPart<Row>("Login").Show("919", "user").OnClick(loginFacebook);
        screen.fbObj.Box.FillBottom(Row.Height, 24, Space.Page, Space.Page);
        // Both stay hidden until ShowOwn knows which of them applies.
        screen.own.Node.IsOn = screen.fbObj.Node.IsOn = false;
    });
}
