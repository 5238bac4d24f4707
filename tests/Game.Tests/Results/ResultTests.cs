using Game.App;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Results;

public sealed class ResultTests
{
    [Fact]
    public void Each_count_stands_under_its_word_and_home_shows_the_stars_that_were_won()
    {
        using var rig = new SceneRig();
        var song = SceneRig.Song(1);
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "test", "");
        var run = SongRun.Current;
        run.Start("test");
        (run.Score, run.Perfect, run.Great, run.Good, run.Misses) = (700, 40, 30, 20, 10);
        for (var star = 1; star <= 2; star++) run.WinStar(star);
        run.End(RunOutcome.Completed, "user_quit");

        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
        rig.Seconds(3);
        SceneTree.Find<ResultSceneController>()!.counts
            .Select(static count => (ArtOf(count.Node.Parent!.Find("Word")!), count.Text))
            .ShouldBe([("words/perfect", "40"), ("words/great", "30"), ("words/good", "20"), ("icons/close", "10")]);

        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        rig.Until(() => SceneTree.FindAll<SongRow>().Any(), "home");
        rig.Seconds(1);
        var row = SceneTree.FindAll<SongRow>().Single(row => row.Node.Find("Song")!.Get<Label>()!.Text == song.songName);
        row.Node.GetBelow<SongStars>()!.Node.Children.Select(ArtOf).ShouldBe(["stars/star", "stars/star", "stars/star-off"]);
    }

    private static string? ArtOf(Node node) => node.Get<Image>()!.Sprite?.Name;
}
