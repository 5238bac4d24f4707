using Game.Charts;
using Game.Gameplay.Engine;

namespace Game.Tests.Gameplay;

public sealed class LongTileTests
{
    [Theory]
    [InlineData(1.1, 8, 60)]
    [InlineData(0.4, 5, 60)]
    // Let go between two frames, just after and just before the light comes to the top.
    [InlineData(0.78, 8, 10)]
    [InlineData(0.75, 5, 10)]
    public void PaysForEveryTileOfLengthOnlyWhenHeldToItsEnd(double held, int score, int rate)
    {
        using var rig = new PlayRig(1d / rate);
        var note = PlayRig.Note(2, NoteDataType.Multi, duration: 1.104);
        rig.Start([note, PlayRig.Note(30)]);
        rig.PlayTo(1.9);
        var tile = rig.TileOf(note)!;
        tile.ContentSize.Y.ShouldBe(11.04f, 0.01f);
        var x = rig.LaneX(tile.lane);
        rig.PressAt(2, x, rig.LineY);
        // Another finger may brush the tile in passing.
        rig.TapAt(2.2, x, rig.LineY - 1, finger: 1);
        rig.ReleaseAt(2 + held, x, rig.LineY);
        rig.PlayTo(6);

        (Counter.score, rig.Grades.Count, rig.Losses.Count).ShouldBe((score, 1, 0));
    }

    [Fact]
    public void IsStartedByItsHeadAndForgivesPressesAboveIt()
    {
        using var rig = new PlayRig();
        var note = PlayRig.Note(2, NoteDataType.Multi, duration: 1.5);
        rig.Start([note, PlayRig.Note(30)]);
        rig.PlayTo(1.5);
        var tile = rig.TileOf(note)!;
        rig.TapAt(1.6, rig.LaneX(tile.lane), 9);
        rig.PlayTo(1.7);
        (tile.isHit, rig.Losses.Count).ShouldBe((false, 0));
    }

    /// <summary>After a release the next tile's head may lie where the old one's box still reaches.</summary>
    [Fact]
    public void ATileThatWasLetGoLeavesTheNextOneInReach()
    {
        using var rig = new PlayRig();
        NoteData first = PlayRig.Note(2, NoteDataType.Multi, duration: 0.5), next = PlayRig.Note(2.5);
        first.forceLanePos = next.forceLanePos = true;
        rig.Start([first, next, PlayRig.Note(30)]);
        rig.PlayTo(1.9);
        rig.TapAt(2, rig.LaneX(0), rig.LineY);
        rig.PlayTo(2.2);
        rig.TileOf(next)!.UpdateLanePos(0, rig.Engine.GetLaneX(0));
        rig.TapAt(2.45, rig.LaneX(0), rig.LineY - 1.5f);
        rig.PlayTo(2.6);
        rig.Grades.Count.ShouldBe(2);
    }
}
