using Game.Charts;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Tests.Content;

namespace Game.Tests.Gameplay;

/// <summary>Shipped songs play through the engine from their first note to their end.</summary>
public sealed class ShippedSongPlayTests
{
    [Theory]
    [InlineData("mountain-king.mid")]
    [InlineData("prelude-in-c.zelbp4")]
    public void PlaysThrough(string chart)
    {
        var shipped = ShippedSong.All.Single(song => song.Chart == chart);
        using var rig = new PlayRig(1 / 30d) { Song = shipped.Record() };
        var notes = shipped.Notes(rig.Song);
        rig.Engine.isAutoplay = true;
        rig.Start(notes, shipped.Seconds);
        var completed = 0;
        rig.Engine.OnTileHit_Completed += _ => completed++;
        while (rig.Ends.Count == 0 && rig.Clock < shipped.Seconds + 20) rig.Stage.Frames();

        rig.Losses.ShouldBeEmpty();
        rig.Grades.Count.ShouldBe(notes.Count);
        completed.ShouldBe(notes.Count);
        // A big tile is tapped as it comes to the line, and its middle lies higher than that of others.
        rig.Grades.ShouldAllBe(grade => grade <= HitPrecision.GREAT);
        rig.Grades.Count(grade => grade == HitPrecision.GREAT).ShouldBe(notes.Count(note => note.type == NoteDataType.Big_Tile));
        Counter.star.ShouldBe(3);
        rig.Ends.ShouldHaveSingleItem().At.ShouldBe(shipped.Seconds, 4);
    }
}
