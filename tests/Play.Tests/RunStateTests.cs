/*
 * Walks one run through a scripted story in the real game scene and compares its state after each
 * step. The story is a table of words and expected states; the first test splits it and hands each
 * word to Do, which turns it into a key, tap, popup answer or focus notice. Steps share one rig
 * and one run, so each depends on those before it and their order matters. A second test opens a
 * challenge by hand and presses the Escape key itself.
 */
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Results;
using Stage.Nodes;
using GameScenes = Game.Core.Scenes;

namespace Game.Tests.Gameplay;

/// <summary>Whatever happens while a run stands somewhere, it goes where the player expects, and nowhere by itself.</summary>
public sealed class RunStateTests
{
    /// <summary>What happens in the real scene, and where the run stands afterwards. Each line begins where the one before ended.</summary>
    private const string Story = """
        escape AskedToQuit, away AskedToQuit, back AskedToQuit, no AwaitingStart, away AwaitingStart, back AwaitingStart
        start Playing, escape AskedToQuit, escape AskedToQuit, no AwaitingTap, escape AskedToQuit, no AwaitingTap, tile Playing
        away AwaitingTap, escape AskedToQuit, back AskedToQuit, no AwaitingTap, away AwaitingTap, back AwaitingTap, tile Playing
        miss Lost, escape Lost, away Lost, back Lost, offer Lost, revive AwaitingTile
        escape AskedToQuit, no AwaitingTile, away AwaitingTile, back AwaitingTile, tile Playing
        escape AskedToQuit, yes Ended, away Ended, back Ended
        """;

    [Fact]
    public void Each_event_leads_where_it_should_from_every_state()
    {
        using var rig = new SceneRig();
        // The limit is 0 while the scene opens and 4 from then on, so the value in force at the
        // loss is not the one the scene opened with.
        ConfigManager.Instance.configsFrb!.maxContinuePerGame = 0;
        PlayerDataService.Instance.AddRuby(5);
        rig.Open(SceneRig.Song(1));
        ConfigManager.Instance.configsFrb.maxContinuePerGame = 4;
        var run = SongRun.Current;
        // Line breaks and commas both end a step, and empty pieces are dropped. Within a step one
        // space parts the word from the state; a second space would leave parts[1] empty and make
        // Enum.Parse throw.
        foreach (var step in Story.Split(['\n', ','], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // The earlier state is kept only to name it when the check fails.
            var (before, parts) = (run.State, step.Split(' '));
            Do(rig, run, parts[0]);
            run.State.ShouldBe(Enum.Parse<RunState>(parts[1]), $"{parts[0]} while {before}");
        }
        (run.Outcome, run.EndReason, run.Misses).ShouldBe((RunOutcome.Quit, "user_quit", 1));
    }

    [Fact]
    public void Escape_asks_in_a_challenge_too()
    {
        using var rig = new SceneRig();
        GlobalService.Instance.SetSongToPlay(SceneRig.Song(1), "", GAME_PLAY_MODE.CHALLENGE_MASTER, "test", "");
        SceneManager.Instance.OpenScene(GameScenes.GamePlay);
        rig.Await(() => rig.Scene is { startTile.Node.IsVisible: true }, "the start tile");
        rig.Seconds(1.2);
        rig.Key(Stage.Platform.Key.Escape, true);
        SongRun.Current.State.ShouldBe(RunState.AskedToQuit);
    }

    /// <summary>
    /// An unknown word does nothing, so its step would merely compare the state left by the step
    /// before.
    /// </summary>
    private static void Do(SceneRig rig, SongRun run, string what)
    {
        switch (what)
        {
            // After a loss only 0.05 s pass, so the story's escape, away and back are over about
            // 0.15 s later, before the offer is awaited.
            case "escape": rig.Scene.OnKeyBack(); rig.Seconds(run.State == RunState.Lost ? 0.05 : 0.7); break;
            case "yes": rig.Press(SceneTree.FindNode("MessagePopup")!, "Yes"); rig.Seconds(0.3); break;
            case "no": rig.Press(SceneTree.FindNode("MessagePopup")!, "No"); rig.Seconds(0.7); break;
            case "away": SceneTree.Notify(AppNotice.FocusLost); rig.Seconds(0.05); break;
            case "back": SceneTree.Notify(AppNotice.FocusGained); rig.Seconds(0.05); break;
            case "start": rig.Start(); rig.Seconds(2); break;
            case "tile": rig.Tap(rig.Engine.activeTiles.First(static tile => !tile.isHit).sprite!.Bounds.Center); break;
            // Nothing is tapped here: the run is left alone until a tile is missed.
            case "miss": rig.Until(() => run.State != RunState.Playing, "the loss"); break;
            case "offer": rig.Until(() => SceneTree.Find<ContinuePopUpAB_Apr1>(hidden: false) != null, "the offer"); rig.Seconds(1); break;
            case "revive": rig.Press(SceneTree.Find<ContinuePopUpAB_Apr1>()!.Node, "Continue"); rig.Seconds(0.7); break;
        }
    }
}
