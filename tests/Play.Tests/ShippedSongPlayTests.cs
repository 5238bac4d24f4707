using Game.Charts;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Tests.Content;

namespace Game.Tests.Gameplay;

/// <summary>Every shipped song plays through the engine from its first note to its end, and two thumbs are enough for it.</summary>
public sealed class ShippedSongPlayTests
{
    /// <summary>Tiles on one lane may touch by this much of their height of 4.8.</summary>
    private const float Touching = 0.1f;

    public static TheoryData<string> Charts => [.. ShippedSong.All.Select(song => song.Chart)];

    [Theory]
    [MemberData(nameof(Charts))]
    public void PlaysThrough(string chart)
    {
        var shipped = ShippedSong.All.Single(song => song.Chart == chart);
        using var rig = new PlayRig(1 / 20d) { Song = shipped.Record() };
        var notes = shipped.Notes(rig.Song);
        rig.Engine.isAutoplay = true;
        // As the song's loader asks it, so that no note may lie on another.
        GlobalService.Instance.checkOverlappedNotes = true;
        rig.Start(notes, shipped.Seconds);
        var completed = 0;
        rig.Engine.OnTileHit_Completed += _ => completed++;
        while (rig.Ends.Count == 0 && rig.Clock < shipped.Seconds + 20)
        {
            rig.Stage.Frames();
            foreach (var lane in rig.Engine.activeTiles.Where(tile => !tile.isHit).GroupBy(tile => tile.lane))
            {
                var tiles = lane.OrderBy(tile => tile.Node.Position.Y).ToList();
                for (var i = 1; i < tiles.Count; i++)
                    (tiles[i - 1].GetYTop() - tiles[i].Node.Position.Y).ShouldBeLessThan(Touching, $"a tile lies on that of {tiles[i].noteData!.timeAppear} s");
            }
        }

        rig.Losses.ShouldBeEmpty();
        rig.Grades.Count.ShouldBe(notes.Count);
        completed.ShouldBe(notes.Count);
        // A big tile is tapped as it comes to the line, and its middle lies higher than that of others.
        rig.Grades.ShouldAllBe(grade => grade <= HitPrecision.GREAT);
        rig.Grades.Count(grade => grade == HitPrecision.GREAT).ShouldBe(notes.Count(note => note.type == NoteDataType.Big_Tile));
        Counter.star.ShouldBe(3);
        rig.Ends.ShouldHaveSingleItem().At.ShouldBe(shipped.Seconds, 4);
    }

    [Theory]
    [MemberData(nameof(Charts))]
    public void TwoFingersAreEnoughAndNeverRestLong(string chart)
    {
        var notes = ShippedSong.All.Single(song => song.Chart == chart).Notes();
        for (var i = 1; i < notes.Count; i++)
        {
            var now = notes[i].timeAppear;
            (now - notes[i - 1].timeAppear).ShouldBeLessThan(4, $"before {now} s");
            notes.Take(i + 1).Count(note => Math.Max(note.timeAppear, note.timeAppear + note.duration - 0.005f) >= now).ShouldBeLessThanOrEqualTo(2, $"fingers at {now} s");
        }
    }
}
