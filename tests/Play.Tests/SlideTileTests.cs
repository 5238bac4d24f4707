/*
 * Checks slide tiles: when a hold along the path counts as complete, which taps the path leaves to
 * other tiles, how many arrows it shows and how its ribbon is cut. Slide builds the note, the rig
 * plays it, and presses and moves are queued for set times before the clock runs on to them. The
 * ribbon test needs no rig and builds its mesh alone.
 */
using System.Numerics;
using Game.Charts;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Pointers;

namespace Game.Tests.Gameplay;

public sealed class SlideTileTests
{
    /// <summary>
    /// Each lane given is one segment of 0.8 s, so lanes 0 and 3 make a note of 1.6 s with the
    /// sounds 1000 and 2000. At least one lane is needed, as the last is read.
    /// </summary>
    private static NoteData Slide(params int[] lanes)
    {
        var note = PlayRig.Note(2, NoteDataType.Slide, duration: 0.8 * lanes.Length);
        note.forceLanePos = true;
        note.segmentLane = [.. lanes];
        note.segmentDurationScaled = [.. lanes.Select(_ => 0.8f)];
        note.segmentMidi = [.. lanes.Select((_, i) => 1000 * (i + 1))];
        note.laneSlider = lanes[^1];
        return note;
    }

    /// <summary>
    /// A finger that rests in lane 0 completes only the path that stays there. The paths to other
    /// lanes need it to follow, and leaving them early is no loss: only the bonus is missing.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0 }, false, true)]
    [InlineData(new[] { 1 }, false, false)]
    [InlineData(new[] { 2, 2 }, false, false)]
    [InlineData(new[] { 2, 2 }, true, true)]
    [InlineData(new[] { 1, 3 }, true, true)]
    public void IsCompleteWhenTheFingerStaysOnThePath(int[] lanes, bool isFollowed, bool isComplete)
    {
        using var rig = new PlayRig();
        var note = Slide(lanes);
        rig.Start([note, PlayRig.Note(30)]);
        var completed = 0;
        rig.Engine.OnTileHit_Completed += _ => completed++;
        rig.PlayTo(1.9);
        var tile = (SlideTile)rig.TileOf(note)!;
        rig.PressAt(2, rig.LaneX(0), rig.LineY);
        for (var t = 2.01; isFollowed && t < 4; t += 0.01)
        {
            // The place is worked out when the move happens, not when it is queued, because the
            // camera travels on. The path is asked for its X at the world height of the line, and
            // that point is turned into screen coordinates.
            rig.At(t, () =>
            {
                var camera = TileBase.CurrentCamera!;
                var height = camera.Node.Position.Y + rig.LineY;
                PointerHub.Move(0, camera.WorldToScreen(new Vector2(tile.GetPosXByY(height), height)), 0);
            });
        }
        rig.PlayTo(3.9);

        (completed, tile.bonus > 0, rig.Losses.Count).ShouldBe((isComplete ? 1 : 0, isComplete, 0));
        // The hit itself is worth 5 even when the slide is not completed.
        Counter.score.ShouldBe(5 + tile.bonus);
    }

    /// <summary>The path's places are those of the lanes, and a tap beside it belongs to the tile that is there.</summary>
    [Fact]
    public void LeavesOtherLanesToTheirTiles()
    {
        using var rig = new PlayRig();
        NoteData slide = Slide(0, 3), other = PlayRig.Note(2.2);
        other.forceLanePos = true;
        other.laneIndex = 1;
        rig.Start([slide, other, PlayRig.Note(30)]);
        rig.PressAt(2, rig.LaneX(0), rig.LineY);
        // The second finger taps one unit left of the middle of lane 1 while the first still holds
        // the slide. Both get a grade, and the hold goes on.
        rig.TapAt(2.2, rig.LaneX(1) - 1, rig.LineY, finger: 1);
        rig.PlayTo(2.3);
        rig.Grades.Count.ShouldBe(2);
        var tile = (SlideTile)rig.TileOf(slide)!;
        tile.hasExited.ShouldBeFalse();
        tile.GetPosXByY(tile.GetYTop()).ShouldBe(rig.Engine.GetLaneX(3), 0.01f);
    }

    [Theory]
    [InlineData(0.5, 1)]
    [InlineData(0.7, 2)]
    [InlineData(0.9, 3)]
    public void ShowsMoreArrowsOnLongerWays(double seconds, int arrows)
    {
        using var rig = new PlayRig();
        var note = Slide(0);
        // The three durations have to agree, so they are set together.
        note.durationScaleApplied = note.duration = note.segmentDurationScaled![0] = (float)seconds;
        rig.Start([note, PlayRig.Note(30)]);
        rig.PlayTo(1.5);
        ((SlideTile)rig.TileOf(note)!).arrows.Count(static arrow => arrow.IsOn).ShouldBe(arrows);
    }

    [Fact]
    public void ARibbonEndsWhereItIsCut()
    {
        // At the cut height of 4 the middle has moved to X 0.4. The half width is 2 × 1.5 / 2 =
        // 1.5, which puts the edges at -1.1 and 1.9. The texture still runs from 0 to 1 over the
        // shortened piece.
        var line = new SimpleMeshBuilder.LineMesh { points = [new(0, 0), new(1, 10)], pointColors = [Tint.White], width = 2, scaleWidth = 1.5f, limitY = 4 };
        line.Build();
        line.vertices.ShouldBe([new(-1.5f, 0), new(1.5f, 0), new(-1.1f, 4), new(1.9f, 4)]);
        line.uvs.ShouldBe([new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);
        line.triangles.ShouldBe([0, 2, 3, 0, 3, 1]);
        line.endPosition.ShouldBe(new Vector2(0.4f, 4));
    }
}
