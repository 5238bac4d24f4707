using Game.App;
using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>The rankings under the names by which older menus open them.</summary>
internal static class OlderRankings
{
    public const string OfSong = "LevelRanking2", OfAll = "Scene/LeaderBoardAvatar";

    [SceneTemplate(OfSong)]
    private static void BuildSong(Node scene)
    {
        var root = SSRoot.Build<SongScene>(scene);
        root.Get<SongScene>()!.Ranking = SongLevelRanking.Build(Page.Build(root, "Rank.Title", static () => SceneManager.Instance.CloseScene()));
    }

    /// <summary>The panel of the present menu, in a box of its own.</summary>
    [Template(OfAll)]
    private static void BuildAll(Node node)
    {
        node.Box().Fill();
        Templates.Create(GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB, node);
    }

    [Template(OlderMenu.SongRanking)]
    private static void BuildSongSide(Node node) => node.Add<SongSide>(side => side.Ranking = SongLevelRanking.Build(Page.Build(node, "Rank.Title", OlderMenu.GoBack)));

    [Template(OlderMenu.Challenges)]
    private static void BuildChallenges(Node node) => ChallengeList.Build(Page.Build(node, "Challenge.Title", OlderMenu.GoBack));

    private sealed class SongSide : ObjecSceneType
    {
        public SongLevelRanking Ranking { get; set; } = null!;

        public override void OnSet(object? data)
        {
            if (data is ConfigSongDataItem song) Ranking.OnSet(song);
        }
    }

    private sealed class SongScene : SSController
    {
        public SongLevelRanking Ranking { get; set; } = null!;

        public override void OnSet(object? data)
        {
            if (data is ConfigSongDataItem song) Ranking.OnSet(song);
        }
    }
}
