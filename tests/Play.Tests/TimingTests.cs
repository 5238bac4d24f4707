using Game.Charts;
using Game.Gameplay.Engine;
using Stage.Frame;

namespace Game.Tests.Gameplay;

/// <summary>Tiles, music and presses agree whatever happens to the frames and to the song's speed.</summary>
public sealed class TimingTests
{
    /// <summary>Frames begin a little early or late, and some miss the display's turn. What is seen moves evenly all the same.</summary>
    [Fact]
    public void TheLanesRunEvenlyWhileFramesDoNot()
    {
        const double interval = 1 / 60d;
        using var rig = new PlayRig(interval);
        var chance = new Random(4);
        rig.Engine.isAutoplay = true;
        rig.Start(PlayRig.Notes(60));
        rig.PlayTo(1);
        var (late, worst) = (0d, 0d);
        for (var i = 0; i < 1200; i++)
        {
            var seen = chance.Next(15) == 0 ? 2 : 1;
            var next = 0.0004 * chance.NextDouble();
            rig.Stage.Step = seen * interval + next - late;
            late = next;
            var before = rig.Engine.cam!.Node.Position.Y;
            rig.Stage.Frames();
            var moved = (rig.Engine.cam.Node.Position.Y - before) / 10;
            worst = Math.Max(worst, Math.Abs(moved - seen * interval));
        }
        worst.ShouldBeLessThan(0.001);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.3f)]
    public void EveryTileMeetsTheLineInTheFrameOfItsNote(float scale)
    {
        using var rig = new PlayRig();
        rig.Song.str_SongClip = "0;10;20";
        rig.Song.str_SongSpeed = "1;1.15;1.3";
        rig.Song.speedByTempo = [(0, 10), (14, 7)];
        var notes = PlayRig.Notes(50);
        notes.RemoveAll(note => note.timeAppear is > 6 and < 7.5f);
        PlayRig.MakeBig(notes.Find(note => note.timeAppear == 6)!, duration: 1);
        rig.Engine.isAutoplay = true;
        rig.Start(notes, 34, scale);

        var heights = new Dictionary<TileBase, float>();
        var met = 0;
        while (rig.Clock < 27 / scale)
        {
            var before = rig.Clock * scale;
            // The game hangs for half a second now and then.
            rig.Stage.Step = Time.FrameCount % 300 == 299 ? 0.5 : 1 / 60d;
            rig.Stage.Frames();
            var chart = rig.Clock * scale;
            if (chart > 0.1) (rig.Heard - chart).ShouldBeInRange(0.025, 0.035, "the sound runs ahead of the tiles, always by as much");

            foreach (var tile in rig.Engine.activeTiles)
            {
                var note = tile.noteData!;
                var above = rig.AboveLine(note);
                if (heights.TryGetValue(tile, out var last) && last > 0 && above <= 0 && note.type != NoteDataType.Big_Tile)
                {
                    note.timeAppearScaleApplied.ShouldBeInRange((float)before - 0.005f * scale, (float)chart + 0.005f * scale);
                    met++;
                }
                heights[tile] = above;
            }
        }
        met.ShouldBeGreaterThan(40);
    }
}
