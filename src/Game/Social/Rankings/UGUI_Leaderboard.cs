using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>The ranking over all songs: everybody, the player's country, and friends.</summary>
public sealed class UGUI_Leaderboard : Component, IPanel
{
    private const int Country = 1, Friends = 2, ManyPlayers = 1000;
    private const string Engagement = "leaderboard_engagement";

    private static bool opensFriends;

    private Page page = null!;
    private Segments tabs = null!;
    private OwnRank own = null!;
    private Waiting? waiting;
    private List<LeaderboardResponse.LeaderboardItem> leaderBoardItems = [];
    private List<OnePlayerRankingData> listFriends = [];
    private int asked;

    /// <summary>The page was made; other competitions may stand above its ranking.</summary>
    public static event Action<Page>? Built;

    /// <summary>Goes to the ranking of friends.</summary>
    public static void OpenFriends()
    {
        opensFriends = true;
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.LEADERBOARD);
    }

    public void OnPanelShown()
    {
        if (opensFriends) tabs.Mark(Friends);
        opensFriends = false;
        RefreshData();
    }

    public void OnPanelHidden() => Async.Kill(Engagement);

    public void RefreshData()
    {
        var question = ++asked;
        page.Empty.Hide();
        if (page.List.Count == 0) Wait(true);
        PlayerSignIn.Meet(_ =>
        {
            if (IsDestroyed || question != asked) return;
            if (tabs.Chosen == Friends)
            {
                LoadFriendsBoard();
                return;
            }
            var (criteria, country) = (LeaderboardSortSelectionManager.CurrentSortCriteria, tabs.Chosen == Country ? CountryOfPlayer : null);
            LeaderboardServices.GetLeaderboard(criteria, country, rows =>
            {
                // The player may have gone on to another tab.
                if (IsDestroyed || question != asked) return;
                UpdateLeaderboard(rows);
                var entryHere = rows?.Find(static row => row.firebaseId == FacebookManager.Instance.UserID);
                if (rows == null) own.Node.IsOn = false;
                else if (entryHere != null) UpdateMyRank(entryHere);
                else LeaderboardServices.GetOwn(criteria, country, entry =>
                {
                    if (!IsDestroyed && question == asked) UpdateMyRank(entry);
                });
            });
        });
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.FinishSyncLevelRanking, OnFriends);
        this.Hear(MessageBusType.FailSyncLevelRanking, OnFriends);
        LeaderboardSortSelectionManager.OnSortCriteriaChanged += OnSortCriteriaChanged;
    }

    protected override void Disabled()
    {
        LeaderboardSortSelectionManager.OnSortCriteriaChanged -= OnSortCriteriaChanged;
    }

    private static string CountryOfPlayer => FacebookManager.Instance.Current?.country is { Length: > 0 } country ? country : GeoLocationManager.GetCountryCode();

    private void OnFriends(Message message)
    {
        if (tabs.Chosen == Friends) LoadFriendsBoard();
    }

    private void OnSortCriteriaChanged(LeaderboardSortCriteria criteria) => RefreshData();

    private void UpdateLeaderboard(List<LeaderboardResponse.LeaderboardItem>? rows)
    {
        Wait(false);
        leaderBoardItems = rows ?? [];
        page.List.Count = leaderBoardItems.Count;
        if (rows == null) page.Empty.Show("globe", "Kit.NoConnection", "127", "Loading.Retry", RefreshData);
        else if (rows.Count == 0) page.Empty.Show("trophy", "Rank.Empty", "Rank.Empty.All");
        if (rows != null) Async.Call(static () => AnalyticsHelper.Instance.LogLeaderboardEngagement(), 3, Engagement);
    }

    private void UpdateMyRank(LeaderboardResponse.LeaderboardItem? entry)
    {
        own.Node.IsOn = true;
        var row = own.Show(entry is { rank: > 0 } && entry.rank <= leaderBoardItems.Count ? entry.rank - 1 : -1);
        if (entry != null) Show(row, entry);
        else row.ShowSelf(0, 0);
    }

    private void LoadFriendsBoard()
    {
        Wait(false);
        var ranking = LevelRankingService.Instance.infoAllSong;
        listFriends = ranking.dicFriend.Count == 0 ? [] : ranking.GetDescFriendList();
        page.List.Count = listFriends.Count;
        own.Node.IsOn = false;
        if (listFriends.Count == 0) page.Empty.ShowNoFriends();
        else page.Empty.Hide();
    }

    private void ShareScreenshot()
    {
        var isFriends = tabs.Chosen == Friends;
        var shared = isFriends
            ? ShareDataRepones.Around(TYPESCENESHARE.friendLeaderboard, listFriends.Count, listFriends.FindIndex(static row => row.id == RankingRows.OwnId), i => RankingRows.ToShare(listFriends[i], i + 1))
            : ShareDataRepones.Around(TYPESCENESHARE.globalLeaderboard, leaderBoardItems.Count, leaderBoardItems.FindIndex(static row => row.firebaseId == RankingRows.OwnId), i =>
            {
                var player = leaderBoardItems[i];
                return RankingRows.ToShare(player.firebaseId, player.name, player.avatar, player.rank, player.customInfo.level, PointsOf(player), player.customInfo.crown);
            });
        if (shared != null && isFriends) shared.totalFriends = listFriends.Count;
        SocialPost.Instance.ShareScreenshot(shared);
    }

    private void OnTabChange(int tab)
    {
        page.List.Count = 0;
        own.Node.IsOn = false;
        RefreshData();
    }

    private void ShowRow(RankRow row, int index)
    {
        if (tabs.Chosen == Friends) row.Show(listFriends[index], index + 1);
        else Show(row, leaderBoardItems[index]);
    }

    private static void Show(RankRow row, LeaderboardResponse.LeaderboardItem player)
    {
        row.Show(player.rank, player.name, RankingRows.PictureOf(player.avatar), PointsOf(player), player.region, player.firebaseId == FacebookManager.Instance.UserID);
        // Far down, the share of players ahead says more than the number.
        if (player.rank >= ManyPlayers) row.Place($"{Math.Max(1, MathF.Round(player.rankPercentage * 100))} %");
    }

    private static int PointsOf(LeaderboardResponse.LeaderboardItem player) => LeaderboardSortSelectionManager.CurrentSortCriteria switch
    {
        LeaderboardSortCriteria.CrownCount => player.customInfo.crown,
        LeaderboardSortCriteria.HighestScore => player.customInfo.score,
        LeaderboardSortCriteria.UniqueSongCount => player.customInfo.uniqueSongPlayed,
        _ => player.customInfo.star,
    };

    private void Wait(bool isWaiting) => page.ShowWaiting(ref waiting, isWaiting);

    [Template(GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UGUI_Leaderboard>(board =>
    {
        board.page = MenuPanel.Build(panel, MergeSceneType.LEADERBOARD, "Rank.Title");
        board.tabs = board.page.AddHead<Segments>().Show(board.OnTabChange, "Rank.World", "Rank.Country", "Rank.Friends");
        board.page.List.Kind = PartBoxes.Rows<RankRow>(board.ShowRow);
        board.own = OwnRank.Build(board.page.List, board.page.Room);
        board.own.Node.IsOn = false;
        Built?.Invoke(board.page);
        // The heading's own line; what lies in a panel is as wide as it.
        var line = panel.AddBox("Actions").FillTop(Section.Height, Header.Height);
        line.AddBox("Sort").PlaceMiddle(Anchor.Right, -84, 0, 88, 88).AddRoundButton("list", static () => SceneManager.Instance.OpenPopup(Scenes.LeaderboardSortSelectionPopup));
        line.AddBox("Add").PlaceMiddle(Anchor.Right, -200, 0, 88, 88).AddRoundButton("plus", FriendFinder.Open);
        line.AddBox("Share").PlaceMiddle(Anchor.Right, -432, 0, 88, 88).AddRoundButton("share", board.ShareScreenshot);
        line.AddBox("Challenges").PlaceMiddle(Anchor.Right, -316, 0, 88, 88).AddRoundButton("swords", ChallengeListView.Open);
    });
}
