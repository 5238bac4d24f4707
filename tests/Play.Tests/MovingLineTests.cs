using Game.Gameplay.Engine;

namespace Game.Tests.Gameplay;

public sealed class MovingLineTests : IDisposable
{
    [Theory]
    [InlineData(3, 3)]
    [InlineData(1, 0)]
    [InlineData(-4.6f, -2.4f)]
    [InlineData(9, 8)]
    public void TheLineFollowsTheFingerAndTheTilesFollowTheLine(float finger, float line)
    {
        ChangeSyncLineBaseOnTouch.movingPerfectLineOption = 0;
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(40);
        rig.Start(notes);
        // Pressed where the finger is: the tile is that high by then.
        var time = 2 - finger / 10;
        rig.PlayTo(time - 0.02);
        rig.TapAt(time, rig.LaneX(rig.TileOf(notes[0])!.lane), rig.LineY + finger);
        var before = rig.LineY;
        rig.PlayTo(time + 0.02);

        rig.Grades.Count.ShouldBe(1);
        (rig.Engine.syncLine!.LocalPosition.Y - before).ShouldBe(line, 0.01f);
        rig.LineY.ShouldBe(before + line, 0.01f);
        var top = rig.Engine.top!.Position.Y;
        foreach (var tile in rig.Engine.activeTiles.Where(tile => tile.Node.Position.Y > top + 5))
            rig.AboveLine(tile.noteData!).ShouldBe(10 * (tile.noteData!.timeAppear - rig.Engine.elapsedTime), 0.02f);
    }

    [Fact]
    public void WithoutItsTestTheLineStays()
    {
        ChangeSyncLineBaseOnTouch.movingPerfectLineOption = -1;
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(40);
        rig.Start(notes);
        rig.TapNoteAt(1.7, notes[0]);
        rig.PlayTo(1.8);
        rig.Grades.Count.ShouldBe(1);
        rig.Engine.syncLine!.Position.Y.ShouldBe(rig.Engine.perfectLine!.Position.Y);
        rig.AboveLine(notes[5]).ShouldBe(10 * (4.5f - rig.Engine.elapsedTime), 0.02f);
    }

    public void Dispose() => ChangeSyncLineBaseOnTouch.movingPerfectLineOption = -2;
}
