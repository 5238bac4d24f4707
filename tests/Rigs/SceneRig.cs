using System.Numerics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Storage;
using Stage.Ui;
using GameScenes = Game.Core.Scenes;

namespace Game.Tests.Gameplay;

/// <summary>The whole game without a window: services, scene stack, the gameplay scene and what follows it.</summary>
internal sealed class SceneRig : IDisposable
{
    private readonly TestStage stage;

    /// <param name="isTutorialDone">Whoever has not finished a song yet is forgiven every loss.</param>
    public SceneRig(bool isTutorialDone = true)
    {
        Preferences.DeleteAll();
        Configuration.Reset();
        stage = new TestStage();
        GameServices.Start();
        PlayerDataService.Instance.InitNewData();
        PlayerDataService.Instance.isTutorialDone = isTutorialDone;
        SongRun.Ended += Note;
    }

    private static long Stamp => (long)(Time.RealNow * 1e9);

    public List<string> Reasons { get; } = [];

    public GamePlaySceneController Scene => SceneTree.Find<GamePlaySceneController>()!;

    public GamePlayCore Engine => Scene.coreGamePlay;

    public static ConfigSongDataItem Song(int id) => ConfigManager.Instance.configSongData!.GetSongDataItemById(id)!;

    /// <summary>Opens the scene and waits until the song can be started.</summary>
    public void Open(ConfigSongDataItem song)
    {
        Choose(song);
        Await(() => Scene is { startTile.Node.IsVisible: true } or { tutImprov.IsShown: true } or { musicTut.IsShown: true }, "the start tile");
        Seconds(1.2);
        // The game is explained before the first song, and some tiles before the first song that has them.
        if (Scene is not ({ tutImprov.IsShown: true } or { musicTut.IsShown: true })) return;
        Seconds(2.5);
        Scene.tutImprov!.OnCloseClick();
        Scene.musicTut!.OnCloseClick();
        Scene.startTile!.Node.IsVisible.ShouldBeTrue();
    }

    public void Choose(ConfigSongDataItem song)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "test", "");
        SceneManager.Instance.OpenScene(GameScenes.GamePlay);
    }

    public void Start()
    {
        Tap(Scene.startTile!.sprite!.Bounds.Center);
        Engine.isPlaying.ShouldBeTrue();
    }

    /// <summary>Taps a point of the lanes.</summary>
    public void Tap(Vector2 world) => TapScreen(Engine.cam!.WorldToScreen(world));

    /// <summary>Taps the button of that name, as a finger would.</summary>
    public void Press(Node below, string name) => TapScreen(below.FindBelow(name)!.Box().OnScreen.Center);

    /// <summary>Answers rewards and offers that lie over a screen with the back key, until none has come for a while.</summary>
    public void PassPopUps()
    {
        for (var quiet = 0; quiet < 2; quiet++)
        {
            Seconds(1);
            if (!SceneManager.Instance.HasPopup() && !(SV_Root.IsInstanceValid() && SV_Root.Instance.HavePopupOrScreen())) continue;
            Key(Stage.Platform.Key.Escape, true);
            quiet = -1;
        }
    }

    public void Key(Key key, bool isDown) => Keyboard.Take(
        new KeyEvent(isDown ? KeyPhase.Down : KeyPhase.Up, key, '\0', KeyModifiers.None, "", Stamp));

    public void Seconds(double seconds) => stage.Seconds(seconds);

    public void Until(Func<bool> condition, string what, double limit = 20) => stage.Until(condition, limit).ShouldBeTrue($"{what} did not come");

    /// <summary>Waits for what other threads bring. Frames take their time, or the clock would run far ahead of them.</summary>
    public void Await(Func<bool> condition, string what, double limit = 20) => Until(() =>
    {
        Thread.Sleep(1);
        return condition();
    }, what, limit);

    private void TapScreen(Vector2 place)
    {
        PointerHub.Press(0, place, Stamp);
        PointerHub.Release(0, place, Stamp);
        stage.Frames();
    }

    private void Note(SongRun run) => Reasons.Add(run.EndReason);

    public void Dispose()
    {
        SongRun.Ended -= Note;
        GameConsts.isPlayAuto = false;
        stage.Dispose();
        Configuration.Reset();
    }
}
