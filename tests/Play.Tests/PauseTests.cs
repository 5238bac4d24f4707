using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class PauseTests
{
    [Fact]
    public void TilesAndMusicAgreeAfterEveryPause()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(60);
        rig.Engine.isAutoplay = true;
        rig.Start(notes);
        for (var i = 0; i < 10; i++)
        {
            rig.PlayFor(1.25);
            rig.Engine.Pause();
            rig.PlayFor(0.7);
            rig.Engine.Resume(null);
        }
        rig.PlayFor(0.5);
        rig.Engine.elapsedTime.ShouldBe(13, 0.01f, "pauses take no time from the song");
        Agree(rig);
        rig.Grades.ShouldAllBe(grade => grade == HitPrecision.PERFECT);
    }

    [Fact]
    public void ATileThatIsTappedToGoOnBringsTheSongToItsNote()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(60);
        // It leaves the screen while the lanes glide to the tapped tile, and another one takes its place.
        notes[0].timeAppear = notes[0].timeAppearScaleApplied = 1.85f;
        rig.Start(notes);
        rig.TapNoteAt(2, notes[0]);
        rig.PlayTo(2.1);
        SceneTree.Notify(AppNotice.FocusLost);
        rig.PlayFor(3);
        SceneTree.Notify(AppNotice.FocusGained);
        rig.Engine.isPlaying.ShouldBeFalse("the player has to tap first");

        rig.TapNoteAt(rig.Clock + 0.5, notes[1]);
        rig.PlayFor(0.51);
        rig.Engine.isPlaying.ShouldBeTrue();
        rig.Engine.elapsedTime.ShouldBe(2.5f, 0.03f);
        rig.PlayFor(0.3);
        Agree(rig);
        rig.Grades.Count.ShouldBe(2);
    }

    [Fact]
    public void AHiddenWindowPausesAndATapBesideTheTilesGoesOn()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(60);
        rig.Start(notes);
        rig.PlayTo(1.5);
        SceneTree.Notify(AppNotice.FocusLost);
        rig.PlayFor(1);
        SceneTree.Notify(AppNotice.FocusGained);
        rig.TapAt(rig.Clock + 0.1, 0, -9);
        rig.PlayFor(0.5);
        rig.Engine.isPlaying.ShouldBeTrue();
        rig.Engine.elapsedTime.ShouldBe(1.9f, 0.03f);
        Agree(rig);
    }

    [Fact]
    public void ATapOnAPlayedTileGoesOnToo()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(60);
        rig.Start(notes);
        rig.TapNoteAt(2, notes[0]);
        rig.PlayTo(2.1);
        SceneTree.Notify(AppNotice.HeldUp);
        rig.PlayFor(1);
        rig.Engine.isPlaying.ShouldBeFalse();
        rig.TapAt(rig.Clock + 0.1, rig.LaneX(rig.TileOf(notes[0])!.lane), rig.LineY);
        rig.PlayFor(0.3);
        rig.Engine.elapsedTime.ShouldBe(2.3f, 0.04f);
        Agree(rig);
    }

    [Fact]
    public void ARevivedRunGoesOnFromTheTileThatWasLost()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(60);
        rig.Start(notes);
        var next = 0;
        for (var loss = 0; loss < 3; loss++)
        {
            for (var i = 0; i < 5; i++, next++) rig.TapNoteAt(rig.Clock + notes[next].timeAppear - rig.Engine.elapsedTime, notes[next]);
            rig.PlayFor(notes[next].timeAppear - rig.Engine.elapsedTime);
            // A tap beside the tile, or none at all.
            if (loss == 1) rig.TapAt(rig.Clock + 0.01, rig.LaneX((rig.TileOf(notes[next])!.lane + 2) % 4), rig.LineY);
            rig.PlayFor(3);
            rig.Losses.Count.ShouldBe(loss + 1);
            rig.Engine.lastDieTile!.noteData.ShouldBe(notes[next]);
            rig.AboveLine(notes[next]).ShouldBe(0, 0.01f, "the lost tile comes back to the line");

            rig.Engine.Continue();
            rig.PlayFor(1);
            rig.Engine.isPlaying.ShouldBeFalse("the player has to tap first");
            rig.TapAt(rig.Clock + 0.05, rig.LaneX((rig.TileOf(notes[next])!.lane + 2) % 4), rig.LineY);
            rig.TapNoteAt(rig.Clock + 0.1, notes[next]);
            rig.PlayFor(0.2);
            rig.Losses.Count.ShouldBe(loss + 1, "a tap beside the tile that waits is no fault");
            rig.Engine.elapsedTime.ShouldBe(notes[next++].timeAppear + 0.1f, 0.02f);
            Agree(rig);
        }
        rig.Grades.Count.ShouldBe(18);
        rig.Grades.ShouldAllBe(grade => grade == HitPrecision.PERFECT);
    }

    [Fact]
    public void ALossTakesNoNotesFromTheSong()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(40, every: 0.3);
        rig.Start(notes);
        rig.PlayTo(5);
        rig.Losses.ShouldHaveSingleItem();
        rig.Engine.activeTiles.Select(static tile => tile.noteData!).ShouldBe(notes.Take(18));
    }

    /// <summary>The sound is where the clock is, and every tile where its note belongs.</summary>
    private static void Agree(PlayRig rig)
    {
        rig.Heard.ShouldBe(rig.Engine.elapsedTime + rig.Engine.delaySync, 0.005);
        foreach (var tile in rig.Engine.activeTiles)
            rig.AboveLine(tile.noteData!).ShouldBe(10 * (tile.noteData!.timeAppear - rig.Engine.elapsedTime), 0.02f);
    }
}
