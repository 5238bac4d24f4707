/*
 * Runs the whole start of the game on a test stage, from GameStart.Open to the scene a player ends
 * in, and checks the analytics events sent on the way. The constructor clears preferences and
 * configuration before it begins to listen, so every test starts as a new player unless it writes
 * preferences itself. Events reach the list through Note in the order they are sent, and that
 * order is what the tests compare.
 */
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Services;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.App;

public sealed class StartupTests : IDisposable
{
    /// <summary>
    /// The order of sending counts, not the order of the numbers: step 9 comes before step 8, and
    /// 10 and 11 do not occur.
    /// </summary>
    private static readonly string[] Road =
    [
        "After Splash Screen", "loading_step2", "loading_step3", "loading_step4", "loading_step5", "loading_step6", "loading_step7", "loading_step9",
        "loading_step8", "loading_step12", "loading_step13", "loading_step14", "loading_step15", "loading_step_enterGame",
    ];

    private readonly TestStage stage = new();
    private readonly List<(string Name, IReadOnlyDictionary<string, object?> Values)> events = [];

    public StartupTests()
    {
        Preferences.DeleteAll();
        Configuration.Reset();
        AnalyticsHelper.Sent += Note;
    }

    public void Dispose()
    {
        // The event is static, so a handler left on it would go on collecting from later tests.
        AnalyticsHelper.Sent -= Note;
        stage.Dispose();
    }

    [Fact]
    public void The_name_of_the_game_stays_until_a_screen_takes_its_place()
    {
        // The scene of the test would count as the first screen.
        SceneTree.Close(stage.Scene);
        stage.Frames(2);
        var welcome = new Welcome();
        var picture = welcome.Picture!;
        GameStart.Open(showsName: false);
        stage.Until(() => picture.IsDisposed).ShouldBeTrue();
        SceneTree.Scenes.ShouldContain(static scene => scene.Name == nameof(Scenes.GamePlay));
    }

    [Fact]
    public void A_new_player_goes_through_every_step_into_the_first_song()
    {
        GameStart.Open(showsName: false);
        stage.Until(() => SceneTree.Find<GamePlaySceneController>() != null).ShouldBeTrue();
        // The same steps can also be sent under their bare names, so the filter keeps the prefixed
        // ones. The first name contains spaces and gets "FN " before it, the others "FN_"; the
        // letter A tells them apart.
        events.Select(static it => it.Name).Where(static name => name.StartsWith("FN_loading") || name == "FN After Splash Screen")
            .ShouldBe(Road.Select(static name => name[0] == 'A' ? "FN " + name : "FN_" + name));
        events.Find(static it => it.Name == "FN_loading_step_enterGame").Values["duration"].ShouldBe(0f);
        GameInitializer.dataStep.ShouldBe(70);
        ConfigManager.Instance.configSongData!.count.ShouldBeGreaterThan(15);
        GlobalService.Instance.CurrentSongPlay.ShouldBe(ConfigManager.Instance.configTutorialSongData!.records[0]);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_has_played_comes_home_also_when_no_service_answers(bool isSilent)
    {
        Preferences.SetInt(ProfileKeys.NewUser, 1);
        Preferences.SetInt(ProfileKeys.SessionId, 1);
        // The check takes its callback and does not call it, so the start has to go on without an
        // answer.
        if (isSilent) FirebaseHook.Check = static _ => { };
        GameStart.Open(showsName: false);
        stage.Until(static () => SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3).ShouldBeTrue();
        events.Select(static it => it.Name).Where(Road.Contains).ShouldBe(Road);
        // One session was stored above, and this start counts as the second.
        events.Find(static it => it.Name == "loading_step2").Values["session_id"].ShouldBe(2);
    }

    private void Note(string name, IReadOnlyDictionary<string, object?> values) => events.Add((name, values));
}
