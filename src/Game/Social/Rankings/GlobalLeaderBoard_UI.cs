using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>The ranking over all songs: the world and friends, by their stars.</summary>
public sealed class GlobalLeaderBoard_UI : Component, IPanel
{
    private const int MostRows = 100;

    private Page page = null!;
    private Segments tabs = null!;
    private OwnRank own = null!;
    private Waiting? waiting;
    private List<GlobalRankingPlayer> listGlobal = [];
    private List<OnePlayerRankingData> listFriends = [];
    private int asked;

    private bool IsFriends => tabs.Chosen == 1;

    public void OnPanelShown() => RefeshData();

    public void RefeshData()
    {
        var question = ++asked;
        page.Empty.Hide();
        if (page.List.Count == 0) Wait(true);
        PlayerSignIn.Meet(_ =>
        {
            if (IsDestroyed || question != asked) return;
            if (IsFriends) LoadFriendsBoard();
            else LevelRankingService.Instance.GetGlobalRankingData(true, MostRows, 0, answer =>
            {
                if (!IsDestroyed && question == asked) LoadGlobalBoard(answer);
            });
        });
    }

    protected override void Enabled() => MessageBus.Instance.Subscribe(MessageBusType.FinishSyncLevelRanking, OnFriends);

    protected override void Disabled() => MessageBus.Instance.Unsubscribe(MessageBusType.FinishSyncLevelRanking, OnFriends);

    private void OnFriends(Message message)
    {
        if (IsFriends) LoadFriendsBoard();
    }

    private void LoadGlobalBoard(GlobalRankingData? answer)
    {
        Wait(false);
        listGlobal = answer?.data ?? [];
        page.List.Count = listGlobal.Count;
        if (answer == null) page.Empty.Show("globe", "Kit.NoConnection", "127", "Loading.Retry", RefeshData);
        own.Node.IsOn = answer != null;
        if (answer == null) return;
        var index = listGlobal.FindIndex(static row => row.user_id == PlayerDataService.Instance.GetPlayerData().facebook_id);
        var row = own.Show(index);
        if (index >= 0) row.Show(listGlobal[index], index + 1);
        else row.ShowSelf(answer.index_me, PlayerDataService.Instance.GetPlayerData().GetTotalStar());
    }

    private void LoadFriendsBoard()
    {
        Wait(false);
        var ranking = LevelRankingService.Instance.infoAllSong;
        listFriends = ranking.dicFriend.Count == 0 ? [] : ranking.GetDescFriendList();
        page.List.Count = listFriends.Count;
        own.Node.IsOn = false;
        if (listFriends.Count == 0) page.Empty.Show("users", "Friends.None", "Friends.None.Advice", "Friends.Add", FriendFinder.Open);
        else page.Empty.Hide();
    }

    private void OnTab(int tab)
    {
        page.List.Count = 0;
        own.Node.IsOn = false;
        RefeshData();
    }

    private void ShowRow(RankRow row, int index)
    {
        if (IsFriends) row.Show(listFriends[index], index + 1);
        else row.Show(listGlobal[index], index + 1);
    }

    private void Wait(bool isWaiting)
    {
        if (waiting.IsAlive()) waiting!.Done();
        waiting = isWaiting ? page.Room.AddPart<Waiting>().Rows(RankRow.Height, 7) : null;
        waiting?.Box.Fill(Space.Page, 0, Space.Page, 60);
    }

    [Template(GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<GlobalLeaderBoard_UI>(board =>
    {
        board.page = MenuPanel.Build(panel, MergeSceneType.LEADERBOARD, "Rank.All");
        board.tabs = board.page.AddHead<Segments>().Show(board.OnTab, "Rank.World", "Rank.Friends");
        board.page.List.Kind = PartBoxes.Rows<RankRow>(board.ShowRow);
        board.own = OwnRank.Build(board.page.List, board.page.Room);
        board.own.Node.IsOn = false;
        // The heading's own line; what lies in a panel is as wide as it.
        var actions = panel.AddBox("Actions").FillTop(Section.Height, Header.Height);
        actions.AddBox("Add").PlaceMiddle(Anchor.Right, -84, 0, 88, 88).AddRoundButton("plus", FriendFinder.Open);
        actions.AddBox("Challenges").PlaceMiddle(Anchor.Right, -208, 0, 88, 88).AddRoundButton("swords", ChallengeListView.Open);
        board.tabs.Box.FillTop(board.tabs.Box.Height, Header.Height + Section.Height + Space.BetweenRows, Space.Page, Space.Page);
    });
}
