/*
 * Checks which lanes the engine gives to a chart's notes, which notes it leaves out and where the
 * first tile appears. Each test prepares a note list, starts it on a PlayRig and advances the
 * stage once, because the tiles are then found in activeTiles. The order of that list is taken as
 * the order of the notes.
 */
using Game.Charts;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Tests.Gameplay;

public sealed class LaneTests
{
    [Fact]
    public void TilesTakeTurnsBetweenEvenAndOddLanes()
    {
        using var rig = new PlayRig();
        rig.Start(PlayRig.Notes(18, every: 0.3));
        rig.Stage.Frames();
        var lanes = Lanes(rig);
        lanes.Count.ShouldBe(18);
        // Neighbours must differ in parity, which also rules out the same lane twice in a row.
        for (var i = 1; i < lanes.Count; i++) (lanes[i] % 2).ShouldNotBe(lanes[i - 1] % 2);
        lanes.Distinct().Count().ShouldBe(4);
    }

    [Fact]
    public void SlidesStayOnTheLanesWhereverTheyStart()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(18, every: 0.3, type: NoteDataType.Slide);
        for (var i = 0; i < notes.Count; i++)
        {
            // Starts alternate between lanes 0 and 3, and each slide ends on the opposite edge.
            // Moving a start without adjusting its end would therefore carry the end off the
            // lanes.
            notes[i].laneIndex = 3 * (i % 2);
            (notes[i].segmentLane, notes[i].segmentMidi, notes[i].segmentDurationScaled) = ([3 - notes[i].laneIndex], [1000], [0.2f]);
        }
        rig.Start(notes);
        rig.Stage.Frames();
        foreach (var tile in rig.Engine.activeTiles) tile.GetCorrectEndLane().ShouldBeInRange(0, 3);
    }

    [Fact]
    public void TilesBeforeALaneThatTheChartFixesMakeWay()
    {
        using var rig = new PlayRig();
        MidiGeneratorNew.tickPerTile = 480;
        var notes = PlayRig.Notes(6, every: 0.3);
        // Notes are 240 ticks apart, half of tickPerTile, and the chart lanes run 0, 1, 2, 3, 0,
        // 1. The fixed sixth note thus belongs on lane 1 and its neighbour on lane 0.
        for (var i = 0; i < notes.Count; i++) (notes[i].midiTimeOn, notes[i].laneIndex) = (240 * i, i % 4);
        notes[5].forceLanePos = true;
        rig.Start(notes);
        rig.Stage.Frames();
        var lanes = Lanes(rig);
        lanes[5].ShouldBe(1);
        lanes[4].ShouldBe(0, "its neighbour is fixed, so the chart decides here too");
        for (var i = 1; i < lanes.Count; i++) lanes[i].ShouldNotBe(lanes[i - 1]);
    }

    [Fact]
    public void TheVoicesOfACompanionPassageKeepApart()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(18, every: 0.3);
        // Every third note gets the node 60 and the others 100, which makes two voices. The first
        // voice is expected on the outer lanes only.
        for (var i = 0; i < notes.Count; i++) (notes[i].inCompanionPhase, notes[i].nodeID) = (true, i % 3 == 0 ? 60 : 100);
        rig.Start(notes);
        rig.Stage.Frames();
        var lanes = Lanes(rig);
        lanes[0].ShouldBe(0);
        for (var i = 1; i < lanes.Count; i++)
        {
            if (i % 3 == 0) lanes[i].ShouldBeOneOf(0, 3);
            lanes[i].ShouldNotBe(lanes[i - 1]);
        }
    }

    [Fact]
    public void NotesOfOneMomentStayAndOthersThatOverlapAreLeftOut()
    {
        using var rig = new PlayRig();
        GlobalService.Instance.checkOverlappedNotes = true;
        List<NoteData> notes =
        [
            PlayRig.Note(3, order: 0), PlayRig.Note(3.1), PlayRig.Note(4, NoteDataType.Dual_Single), PlayRig.Note(4, NoteDataType.Dual_Single),
            .. PlayRig.Notes(20, from: 6),
        ];
        rig.Start(notes);
        rig.Stage.Frames();
        // The note at 3.1 overlaps the one at 3 and is dropped and counted, while the two at 4
        // share their moment and both stay.
        rig.Engine.activeTiles.Take(4).Select(tile => tile.noteData!.timeAppear).ShouldBe([3, 4, 4, 6]);
        Counter.tilesOverlap.ShouldBe(1);
    }

    [Fact]
    public void ASongThatBeginsWithItsFirstNoteWaitsForIt()
    {
        using var rig = new PlayRig();
        rig.Start(PlayRig.Notes(3, from: 0.1));
        var first = rig.Engine.noteDatas![0];
        rig.Stage.Frames();
        // The first note is due at 0.1, too soon to be seen falling, so it is given 1.5 seconds.
        // After one frame of 1/60 it is about 14.83 above the line, at 10 units a second.
        rig.AboveLine(first).ShouldBe(10 * (1.5f - 1 / 60f), 0.01f);
    }

    private static List<int> Lanes(PlayRig rig) => [.. rig.Engine.activeTiles.Select(static tile => tile.lane)];
}
