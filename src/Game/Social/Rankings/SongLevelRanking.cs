using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Social;

/// <summary>The ranking of one song: the world, those with the same multiplier, and friends.</summary>
public sealed class SongLevelRanking : Component
{
    private const int World = 0, SameMultiplier = 1;

    private Page page = null!;
    private Segments tabs = null!;
    private OwnRank own = null!;
    private Waiting? waiting;
    private ConfigSongDataItem? currSongModel;
    private SongRankingGlobal? sGlobal;
    private List<InfoPlayerInSong> listPlayerRankingModel = [];
    private int asked;

    private int highScore => currSongModel == null ? 0 : LevelRankingService.BestOf(currSongModel);

    /// <summary>Fills a page with it.</summary>
    public static SongLevelRanking Build(Page page) => page.Node.Add<SongLevelRanking>(ranking =>
    {
        ranking.page = page;
        ranking.tabs = page.AddHead<Segments>();
        if (MultiplierSystem.IsUsingMultiplier) ranking.tabs.Show(ranking.ChangeTab, "Rank.World", Words.Of("Rank.Multiplier", MultiplierSystem.CurrentMultiplier), "Rank.Friends");
        else ranking.tabs.Show(ranking.ChangeTab, "Rank.World", "Rank.Friends");
        page.Header.Action("share", ranking.ShareScreenshot);
        page.List.Kind = PartBoxes.Rows<RankRow>(ranking.ShowRow);
        ranking.own = OwnRank.Build(page.List, page.Box);
        ranking.own.Node.IsOn = false;
    });

    public void OnSet(ConfigSongDataItem song)
    {
        currSongModel = song;
        ChangeTab(tabs.Chosen);
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.FinishSyncLevelRanking, OnFriends);
        this.Hear(MessageBusType.FailSyncLevelRanking, OnFriends);
    }

    private bool IsFriends => tabs.Chosen > SameMultiplier || !MultiplierSystem.IsUsingMultiplier && tabs.Chosen > World;

    private void OnFriends(Message message)
    {
        if (IsFriends) ChangeTab(tabs.Chosen);
    }

    private void ChangeTab(int tab)
    {
        if (currSongModel is not { } song) return;
        var question = ++asked;
        (sGlobal, listPlayerRankingModel) = (null, []);
        page.List.Count = 0;
        page.Empty.Hide();
        own.Node.IsOn = false;
        Wait(true);
        PlayerSignIn.Meet(_ =>
        {
            if (IsDestroyed || question != asked) return;
            if (IsFriends) ShowFriends(song);
            else LevelRankingService.Instance.GetSongRanking(song, highScore, tab == SameMultiplier, isForced: false, answer =>
            {
                // The player may have gone on to another tab.
                if (!IsDestroyed && question == asked) ShowWorld(answer);
            });
        });
    }

    private void ShowWorld(SongRankingGlobal? answer)
    {
        Wait(false);
        sGlobal = answer;
        if (answer == null)
        {
            page.Empty.ShowNoConnection(() => ChangeTab(tabs.Chosen));
            return;
        }
        page.List.Count = answer.data.Count;
        if (answer.data.Count == 0) page.Empty.Show("trophy", "Rank.Empty", "Rank.Empty.Advice");
        var index = answer.data.FindIndex(row => row.rank == answer.index_me);
        var row = own.Show(index);
        own.Node.IsOn = true;
        if (index >= 0) row.Show(answer.data[index]);
        else row.ShowSelf(answer.index_me, highScore);
    }

    private void ShowFriends(ConfigSongDataItem song)
    {
        Wait(false);
        listPlayerRankingModel = LevelRankingService.Instance.infoAllSong.GetListPlayerBySongId(song.GetCorrectSongId());
        page.List.Count = listPlayerRankingModel.Count;
        if (LevelRankingService.Instance.infoAllSong.dicFriend.Count == 0 || page.List.Count == 0)
            page.Empty.ShowNoFriends();
        if (page.Empty.Node.IsOn) page.List.Count = 0;
    }

    private void ShowRow(RankRow row, int index)
    {
        if (sGlobal != null) row.Show(sGlobal.data[index]);
        else row.Show(listPlayerRankingModel[index], index + 1);
    }

    private void ShareScreenshot()
    {
        var shared = IsFriends ? FriendsToShare() : WorldToShare();
        if (shared != null) shared.songName = currSongModel?.songName;
        SocialPost.Instance.ShareScreenshot(shared);
    }

    private ShareDataRepones? FriendsToShare() => ShareDataRepones.Around(TYPESCENESHARE.friendSongLeaderboard, listPlayerRankingModel.Count,
        listPlayerRankingModel.FindIndex(static row => row.player_id == RankingRows.OwnId),
        i => RankingRows.ToShare(listPlayerRankingModel[i], i + 1));

    private ShareDataRepones? WorldToShare()
    {
        if (sGlobal is not { data: { Count: > 0 } board } world) return null;
        var index = board.FindIndex(static row => row.facebook_id == RankingRows.OwnId);
        if (index >= 0 || world.index_me <= 0) return ShareDataRepones.Around(TYPESCENESHARE.globalSongLeaderboard, board.Count, index, i => RankingRows.ToShare(board[i]));
        // Somebody further down shares with the last ones of the board.
        return new ShareDataRepones
        {
            typeScene = nameof(TYPESCENESHARE.globalSongLeaderboard), myRank = world.index_me, indexMe = 3,
            rawDataUser = [RankingRows.OwnToShare(world.index_me, highScore), .. board.TakeLast(2).Reverse().Select(RankingRows.ToShare)],
        }.Fill();
    }

    private void Wait(bool isWaiting) => page.ShowWaiting(ref waiting, isWaiting);
}
