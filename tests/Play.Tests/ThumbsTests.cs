using System.Numerics;
using Game.Charts;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Tests.Content;
using Stage.Pointers;

namespace Game.Tests.Gameplay;

/// <summary>A careful player's fingers come through real songs: no press is lost, none is taken for a wrong one.</summary>
public sealed class ThumbsTests
{
    private const double Unsteady = 0.07;

    /// <summary>Whoever plays quick notes plays them more evenly: a press misses its moment by this share of the way to the next.</summary>
    private const double Uneven = 0.3;

    [Theory]
    [MemberData(nameof(ShippedSongPlayTests.Charts), MemberType = typeof(ShippedSongPlayTests))]
    public void PlayEveryTile(string chart)
    {
        var shipped = ShippedSong.All.Single(song => song.Chart == chart);
        using var rig = new PlayRig { Song = shipped.Record() };
        var notes = shipped.Notes(rig.Song);
        var chance = new Random(11);
        rig.Start(notes, shipped.Seconds);
        var taps = 0;
        for (var i = 0; i < notes.Count; i++)
        {
            var note = notes[i];
            var time = note.timeAppearScaleApplied + Math.Min(Unsteady, Uneven * Room(notes, i)) * (2 * chance.NextDouble() - 1);
            var aside = 0.8f * (chance.NextSingle() - 0.5f);
            if (note.type == NoteDataType.Big_Tile)
            {
                for (var tap = 0; tap < note.numberOfTap; tap++, taps++)
                    Press(rig, note, i % 9, time + tap * note.durationScaleApplied / note.numberOfTap, 0.05, aside);
            }
            else
            {
                Press(rig, note, i % 9, time, Math.Max(0.06, note.durationScaleApplied), aside);
                taps++;
            }
        }
        var open = new HashSet<NoteData>(notes);
        rig.Engine.OnTileHit_Completed += tile => open.Remove(tile.noteData!);
        while (rig.Ends.Count == 0 && rig.Clock < shipped.Seconds + 5 && !rig.Engine.isEnded) rig.Stage.Frames();

        rig.Engine.isEnded.ShouldBeFalse(GamePlaySceneController.reasonGameLose);
        rig.Ends.ShouldHaveSingleItem();
        rig.Grades.Count.ShouldBe(taps);
        open.ShouldBeEmpty();
    }

    /// <summary>Seconds to the nearest other moment at which something is pressed.</summary>
    private static double Room(List<NoteData> notes, int i)
    {
        var now = notes[i].timeAppearScaleApplied;
        return notes.Skip(Math.Max(0, i - 3)).Take(7).Select(note => Math.Abs(note.timeAppearScaleApplied - now)).Where(gap => gap > 0.001f).DefaultIfEmpty(1).Min();
    }

    private static void Press(PlayRig rig, NoteData note, int finger, double time, double length, float aside)
    {
        TileBase? tile = null;
        rig.At(time, () =>
        {
            tile = rig.TileOf(note);
            if (tile != null) PointerHub.Press(finger, Point(rig, tile, aside), Stamp(rig, time));
        });
        for (var at = time + 0.01; at < time + length && note.type is NoteDataType.Slide or NoteDataType.Dual_Slide; at += 0.01)
        {
            var now = at;
            rig.At(now, () => PointerHub.Move(finger, Point(rig, tile!, aside), Stamp(rig, now)));
        }
        rig.At(time + length, () => PointerHub.Release(finger, Point(rig, tile!, aside), Stamp(rig, time + length)));
    }

    private static Vector2 Point(PlayRig rig, TileBase tile, float aside)
    {
        var line = rig.Engine.perfectLine!.Position.Y;
        var x = tile is SlideTile slide ? slide.GetPosXByY(line) : tile.Node.Position.X;
        return rig.Engine.cam!.WorldToScreen(new Vector2(x + aside, line));
    }

    private static long Stamp(PlayRig rig, double time) => (long)((rig.StartedAt + time) * 1e9);
}
