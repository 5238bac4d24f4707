using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Results;

public sealed class ResultTests
{
    [Fact]
    public void Each_count_stands_under_its_word()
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
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(15, false)]
    public void A_run_leaves_stars_crowns_and_its_revives_and_long_ones_are_reported_before_the_record_changes(float seconds, bool isReported)
    {
        using var rig = new SceneRig();
        var song = SceneRig.Song(1);
        var profile = PlayerDataService.Instance.GetPlayerData();
        int? starsWhenReported = null;
        void Hear(string name, IReadOnlyDictionary<string, object?> values)
        {
            if (name == "me_result") starsWhenReported = PlayerDataService.Instance.GetSongData(song)?.star ?? 0;
        }
        AnalyticsHelper.Sent += Hear;
        Play(song, 5, seconds, revives: 1);
        rig.Seconds(0.5);
        AnalyticsHelper.Sent -= Hear;

        starsWhenReported.ShouldBe(isReported ? 0 : null);
        var record = PlayerDataService.Instance.GetSongData(song)!;
        (record.star, record.crown, profile.BadgeDataTrack.totalReive).ShouldBe((3, 2, 1));

        ResultMemory.StarsBefore.ShouldBe(0);
        GlobalService.Instance.SetSongToPlay(SceneRig.Song(2), "", GAME_PLAY_MODE.NORMAL, "test", "");
        ResultMemory.StarsBefore.ShouldBe(3, "whoever leaves the next song at once has gained nothing there");
        Play(SceneRig.Song(2), 1, seconds);
        Play(SceneRig.Song(3), 1, seconds);
        profile.SyncLocalData.songFirstPlayed.ShouldBe([song.troveID, SceneRig.Song(2).troveID]);
    }

    [Fact]
    public void Whoever_always_goes_on_to_the_next_song_hears_them_all()
    {
        using var rig = new SceneRig();
        var songs = ConfigManager.Instance.configSongData!.GetAllSongInRecord();
        var heard = new HashSet<string>();
        for (var song = songs[3]; heard.Add(song.GetCorrectSongId()); song = ResultSuggestSong.SongsAfter(song, songs).First()) { }
        heard.Count.ShouldBe(songs.Count);
        ResultSuggestSong.SongsAfter(songs[0], [songs[0]]).ShouldBeEmpty();
    }

    [Fact]
    public void A_song_that_is_played_again_is_reported_as_such()
    {
        using var rig = new SceneRig();
        Play(SceneRig.Song(1), 3, 20);
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
        var heard = new List<string>();
        void Hear(string name, IReadOnlyDictionary<string, object?> values) => heard.Add(name);
        AnalyticsHelper.Sent += Hear;
        SceneTree.Find<ResultSceneController>()!.OnReplayClick();
        AnalyticsHelper.Sent -= Hear;
        heard.ShouldContain("Song_replay_result_normal");
        heard.ShouldContain("Song_replay_3stars_result_normal");
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_first_song_of_all_leads_to_the_map_by_itself(bool isTutorialDone, bool isLed)
    {
        using var rig = new SceneRig(isTutorialDone);
        Play(SceneRig.Song(1), 3, 20);
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(() => SceneTree.Find<ResultSceneController>(hidden: false) != null, "the result");
        // The result is told first, then comes the timer.
        rig.Seconds(8);
        SceneManager.Instance.CurrentScene.ShouldBe(Scenes.ResultUI);
        rig.Seconds(8);
        (SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3).ShouldBe(isLed);
    }

    [Fact]
    public void A_new_page_of_the_map_is_told_after_the_gifts_of_the_song_were_taken()
    {
        using var rig = new SceneRig();
        Play(SceneRig.Song(1), 3, 20);
        Play(SceneRig.Song(2), 3, 20);
        Play(SceneRig.Song(3), 3, 20, boxes: 2);
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(() => SceneTree.Find<BoxCollectController>(hidden: false) != null, "the boxes");
        rig.Seconds(6);
        SceneTree.Find<CongratUnlockMapPopup>(hidden: false).ShouldBeNull();
        var boxes = SceneTree.Find<BoxCollectController>()!;
        boxes.OnBoxTap();
        boxes.OnClaimBoxTap();
        rig.Until(() => SceneTree.Find<GotReward>(hidden: false) != null, "the level's gift");
        SceneTree.Find<GotReward>()!.OnKeyBack();
        rig.Until(() => SceneTree.Find<CongratUnlockMapPopup>(hidden: false) != null, "the page");
    }

    private static void Play(ConfigSongDataItem song, int stars, float seconds, int revives = 0, int boxes = 0)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "test", "");
        var run = SongRun.Current;
        run.Start("test");
        (run.SecondsPlayed, run.Revives, run.TotalTiles, run.TilesHit, run.BonusTiles) = (seconds, revives, 10, 10, boxes);
        for (var star = 1; star <= stars; star++) run.WinStar(star);
        run.End(RunOutcome.Completed, "user_quit");
    }

    private static string? ArtOf(Node node) => node.Get<Image>()!.Sprite?.Name;
}
