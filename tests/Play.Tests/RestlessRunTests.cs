using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Pointers;

namespace Game.Tests.Gameplay;

/// <summary>Runs under a player who pauses, leaves, misses and comes back at random moments.</summary>
public sealed class RestlessRunTests
{
    private const double Frame = 1 / 60d;

    /// <summary>More can be asked for by hand: CHORDARA_RESTLESS_RUNS=100.</summary>
    private static int Runs => int.TryParse(Environment.GetEnvironmentVariable("CHORDARA_RESTLESS_RUNS"), out var runs) ? runs : 3;

    [Fact]
    public void Music_and_tiles_stay_together_and_every_run_can_be_played_to_its_end()
    {
        for (var seed = 1; seed <= Runs; seed++) Play(new Random(seed), $"seed {seed}");
    }

    private static void Play(Random dice, string seed)
    {
        using var rig = new PlayRig();
        var (engine, notes) = (rig.Engine, PlayRig.Notes(70, every: 0.4));
        rig.Start(notes);
        engine.isAutoplay = true;
        var story = seed;
        for (var step = 0; step < 40 && rig.Ends.Count == 0; step++)
        {
            var act = dice.Next(8);
            story += $" {act}@{engine.run.State}";
            switch (act)
            {
                case 0: SceneTree.Notify(AppNotice.FocusLost); break;
                case 1: SceneTree.Notify(AppNotice.FocusGained); break;
                case 2: SceneTree.Notify(AppNotice.HeldUp); break;
                case 3: engine.AskToQuit(); break;
                case 4: engine.StayInGame(); break;
                case 5: engine.isAutoplay = false; break;
                case 6: engine.isAutoplay = true; break;
                default: GoOn(rig); break;
            }
            rig.PlayFor(dice.NextDouble() * (act == 5 ? 2 : 0.6));
            Agree(rig, story);
        }

        engine.isAutoplay = true;
        SceneTree.Notify(AppNotice.FocusGained);
        for (var tries = 0; tries < 200 && rig.Ends.Count == 0; tries++)
        {
            GoOn(rig);
            rig.PlayFor(0.5);
            Agree(rig, story);
        }
        if (rig.Ends.Count == 0) story += $" under the finger {PointerHub.Find(new(540, 960 + 100 * rig.LineY), out _)}";
        rig.Ends.Count.ShouldBe(1, $"stuck while {engine.run.State} ({engine.run.Reason}): {story}");
        engine.run.IsPlayedOut.ShouldBeTrue(story);
    }

    /// <summary>What a player would do to go on.</summary>
    private static void GoOn(PlayRig rig)
    {
        var engine = rig.Engine;
        engine.StayInGame();
        if (engine.run.State == RunState.Lost)
        {
            rig.PlayFor(1.2);
            engine.Continue();
        }
        if (engine.run.State == RunState.AwaitingTap) rig.TapAt(rig.Clock + Frame, 0, rig.LineY);
        else if (engine.run.State == RunState.AwaitingTile && engine.activeTiles.Find(static tile => !tile.isHit) is { } tile)
            rig.TapNoteAt(rig.Clock + Frame, tile.noteData!);
    }

    private static void Agree(PlayRig rig, string story)
    {
        var engine = rig.Engine;
        if (!engine.isPlaying || !engine.source!.IsPlaying) return;
        // The lanes may glide to a tapped tile, and come to rest on the music.
        for (var i = 0; i < 15 && engine.isPlaying; i++) rig.Stage.Frames();
        if (!engine.isPlaying || !engine.source.IsPlaying) return;
        rig.Heard.ShouldBe(engine.elapsedTime + engine.delaySync, Frame, story);
        foreach (var tile in engine.activeTiles)
            rig.AboveLine(tile.noteData!).ShouldBe(10 * (tile.noteData!.timeAppear - engine.elapsedTime), 10 * (float)Frame, story);
    }
}
