using Game.App;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Tells the player, back in the menu, that the last song has brought them past a friend over all songs.</summary>
public sealed class DefeatFriendPopup : SVView
{
    private static int rankBefore;
    private static OnePlayerRankingData? passed;

    private Dialog dialog = null!;
    private RankRow me = null!, friend = null!;
    private OnePlayerRankingData? youBeatPlayer;

    private static AllSongRanking Friends => LevelRankingService.Instance.infoAllSong;

    public static void Start()
    {
        (rankBefore, passed) = (-1, null);
        SongRun.Started += static _ => rankBefore = Friends.GetMeRankInFriendLeaderBoard();
        PopupSessionController.Visited -= ShowPassed;
        PopupSessionController.Visited += ShowPassed;
    }

    /// <param name="data">The friend.</param>
    public override void OnSet(object? data)
    {
        if (data is not OnePlayerRankingData player) return;
        youBeatPlayer = player;
        dialog.Say(default, Words.Of("Friends.Passed", player.name));
        var rank = Friends.GetMeRankInFriendLeaderBoard();
        if (LevelRankingService.Instance.playerMe is { } own) me.Show(own, rank);
        friend.Show(player, rank > 0 ? rank + 1 : 0);
    }

    /// <summary>The rankings have taken the result.</summary>
    internal static void Compare()
    {
        var rank = Friends.GetMeRankInFriendLeaderBoard();
        if (rank > 0 && rank < rankBefore) passed = Friends.GetDescFriendList().ElementAtOrDefault(rank);
    }

    private static void ShowPassed()
    {
        if (passed is not { } player) return;
        passed = null;
        SceneManager.Instance.OpenPopup(Scenes.DefeatFriendPopup, player);
    }

    private void Share()
    {
        var rank = Friends.GetMeRankInFriendLeaderBoard();
        OnClose();
        if (youBeatPlayer == null || LevelRankingService.Instance.playerMe is not { } own) return;
        SocialPost.Instance.ShareScreenshot(new ShareDataRepones
        {
            typeScene = nameof(TYPESCENESHARE.rankUp), myRank = rank, rawDataUser = [RankingRows.ToShare(own, rank), RankingRows.ToShare(youBeatPlayer, rank + 1)],
        });
    }

    [Template(InfoPrefabs.path + nameof(Scenes.DefeatFriendPopup))]
    private static void Build(Node node) => node.Add<DefeatFriendPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "168", popup.OnKeyBack);
        popup.me = popup.dialog.Content.AddPart<RankRow>();
        popup.friend = popup.dialog.Content.AddPart<RankRow>();
        popup.dialog.Answer("Friends.Ranking", () =>
        {
            popup.OnClose();
            UGUI_Leaderboard.OpenFriends();
        });
        popup.dialog.Answer("Friends.Tell", popup.Share, ButtonLook.Primary);
    });
}
