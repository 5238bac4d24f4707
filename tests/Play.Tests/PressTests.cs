using Game.Charts;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;

namespace Game.Tests.Gameplay;

public sealed class PressTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void APressIsGradedByItsOwnMomentAtAnyFrameRate(int rate)
    {
        using var rig = new PlayRig(1d / rate);
        // The field's speed is 10 units a second: a press this many seconds off is ten times as many units away.
        double[] early = [0.144, 0.145, -0.240, 0.360, 0.361, -0.143, -0.146];
        var notes = PlayRig.Notes(early.Length + 1, every: 1);
        rig.Start(notes);
        for (var i = 0; i < early.Length; i++) rig.TapNoteAt(notes[i].timeAppear - early[i], notes[i]);
        rig.PlayTo(8.5);

        rig.Grades.ShouldBe([HitPrecision.PERFECT, HitPrecision.GREAT, HitPrecision.GREAT, HitPrecision.GOOD, HitPrecision.COOL,
            HitPrecision.PERFECT, HitPrecision.GREAT]);
        Counter.score.ShouldBe(5 + 3 + 3 + 2 + 1 + 5 + 3);
        rig.Losses.ShouldBeEmpty();
    }

    [Fact]
    public void TilesArePlayedFromBelowAndPairsInAnyOrder()
    {
        using var rig = new PlayRig();
        List<NoteData> notes =
        [
            PlayRig.Note(2, order: 0), PlayRig.Note(2.3), PlayRig.Note(3.2, NoteDataType.Dual_Single), PlayRig.Note(3.2, NoteDataType.Dual_Single),
            PlayRig.Note(5),
        ];
        for (var i = 0; i < 4; i++) (notes[i].laneIndex, notes[i].forceLanePos) = (i == 0 ? 0 : i == 1 ? 3 : i, true);
        rig.Start(notes);
        var upper = rig.LineY + 2;
        rig.TapAt(2, rig.LaneX(3), upper);
        rig.At(2.01, () => rig.Grades.ShouldBeEmpty("the lower tile comes first"));
        rig.TapNoteAt(2.05, notes[0]);
        rig.TapNoteAt(2.28, notes[1]);
        rig.TapNoteAt(3.18, notes[3], finger: 1);
        rig.TapNoteAt(3.21, notes[2], finger: 2);
        rig.PlayTo(4);

        rig.Grades.Count.ShouldBe(4);
        rig.Losses.ShouldBeEmpty();
    }

    [Fact]
    public void AFingerReachesTheLowestUnplayedTileWhereHitBoxesOverlap()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(4, every: 0.5);
        foreach (var note in notes) (note.laneIndex, note.forceLanePos) = (1, true);
        rig.Start(notes);
        // At these moments the boxes of two tiles lie over the line, in one lane.
        foreach (var note in notes) rig.TapNoteAt(note.timeAppear - 0.2, note);
        rig.PlayTo(4);
        rig.Grades.Count.ShouldBe(4);
        rig.Losses.ShouldBeEmpty();
    }

    [Fact]
    public void ATapBesideATileLosesTheRun()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(5);
        (notes[0].laneIndex, notes[0].forceLanePos) = (0, true);
        rig.Start(notes);
        var wrong = 0;
        rig.Engine.OnGameEndClickWrong += (_, _) => wrong++;
        rig.TapAt(1, rig.LaneX(2), -9);
        rig.TapAt(2, rig.LaneX(2), rig.LineY);
        rig.PlayTo(1.9);
        rig.Engine.isPlaying.ShouldBeTrue("below the tiles nobody is meant");
        rig.PlayTo(2.1);

        (wrong, rig.Engine.isEnded, GamePlaySceneController.reasonGameLose).ShouldBe((1, true, "wrong_note"));
        (Counter.miss, Counter.tile_hit).ShouldBe((1, 0));
    }

    [Fact]
    public void ATileThatNobodyPlaysLosesTheRun()
    {
        using var rig = new PlayRig();
        rig.Start(PlayRig.Notes(5));
        rig.PlayTo(4);
        rig.Engine.isEnded.ShouldBeTrue();
        GamePlaySceneController.reasonGameLose.ShouldBe("tile_go_out_of_screen");
        rig.Engine.lastDieTile!.noteData!.timeAppear.ShouldBe(2);
    }
}
