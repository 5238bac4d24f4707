/*
 * Checks the tiles with rules of their own: big and red ones, bonus boxes, the rush to a
 * checkpoint, colour schemes and the memory used while playing. Most tests queue taps at set
 * times, run the rig past some of them and look at tiles, grades and Counter in between. A far
 * note at 30 s often follows the notes under test, so that the song does not end during the
 * checks. The scheme test only reads a piece of JSON.
 */
using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Tests.Gameplay;

public sealed class SpecialTileTests
{
    [Fact]
    public void ABigTileCountsItsTapsDownAndScoresEachOfThem()
    {
        using var rig = new PlayRig();
        var note = PlayRig.Note(2, NoteDataType.Big_Tile, duration: 1);
        (note.numberOfTap, note.laneIndex, note.forceLanePos) = (3, 1, true);
        rig.Start([note, PlayRig.Note(30)]);
        rig.PlayTo(1.9);
        var tile = (BigTile)rig.TileOf(note)!;
        List<int> seen = [tile.textTapCount.Value];
        // Four taps for a tile that asks for three: the spare one is graded too, but the number
        // stays at 0.
        for (var i = 0; i < 4; i++)
        {
            // It lies over two lanes, and either is good.
            rig.TapAt(2 + 0.2 * i, rig.LaneX(1 + i % 2), rig.LineY);
            // Looks 0.1 s after each tap, halfway to the next.
            rig.PlayTo(2.1 + 0.2 * i);
            seen.Add(tile.textTapCount.Value);
        }
        seen.ShouldBe([3, 2, 1, 0, 0]);
        rig.Grades.ShouldBe([HitPrecision.PERFECT, HitPrecision.PERFECT, HitPrecision.PERFECT, HitPrecision.PERFECT], "the first tap's grade holds");
        (Counter.current_perfect_streak, rig.Losses.Count).ShouldBe((3, 0));
    }

    [Fact]
    public void ARedTileMayBeLeftAloneOrBrokenOutOfTurnAndIsGoneInFever()
    {
        using var rig = new PlayRig();
        NoteData left = PlayRig.Note(2, NoteDataType.Red_Tile_Single), waiting = PlayRig.Note(2.5),
            broken = PlayRig.Note(3, NoteDataType.Red_Tile_Multi, duration: 0.7), hidden = PlayRig.Note(3.8, NoteDataType.Red_Tile_Single);
        rig.Start([left, waiting, broken, hidden, PlayRig.Note(30)]);
        rig.PlayTo(2.3);
        var tile = rig.TileOf(broken)!;
        // The red tile is due only at 3 s and is still above the line, so the tap goes 7 units
        // higher. It comes before the tile of 2.5 s is played, which is what makes it out of turn.
        rig.TapAt(2.35, rig.LaneX(tile.lane), rig.LineY + 7);
        rig.TapNoteAt(2.5, waiting);
        // The tap queued for 2.5 s has not happened yet, so the one grade belongs to the red tile.
        rig.PlayTo(2.4);
        (tile.isHit, rig.Grades.Count).ShouldBe((true, 1));

        // A fever colour takes away both the picture and the hit box of the red tile, and white
        // brings both back.
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.FeverModeColor, Tint.Parse("#E052E8")));
        var gone = rig.TileOf(hidden)!;
        (gone.sprite!.IsOn, gone.hit_box!.IsOn).ShouldBe((false, false));
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.FeverModeColor, Tint.White));
        (gone.sprite.IsOn, gone.hit_box.IsOn).ShouldBe((true, true));
        // By 6 s the first red tile and the restored one have passed untouched, and neither is a
        // loss.
        rig.PlayTo(6);
        rig.Losses.ShouldBeEmpty();
    }

    [Fact]
    public void ALatePressGoesToItsTileAndNotToTheBoxAboveIt()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(4, every: 0.18);
        // The lanes are fixed so that the box of the third tile, two lanes from lane 3, rides in
        // lane 1 right above the second tile.
        foreach (var (note, lane) in notes.Zip((int[])[2, 1, 3, 0])) (note.laneIndex, note.forceLanePos) = (lane, true);
        rig.Start(notes);
        rig.PlayTo(1.9);
        SceneTree.Find<BonusTileManager>()!.tileBonus[0].Setup(rig.TileOf(notes[2])!);
        // Each tap comes 0.07 s late, when the box has moved closer to the line.
        foreach (var note in notes) rig.TapAt(note.timeAppear + 0.07, rig.LaneX(note.laneIndex), rig.LineY);
        rig.PlayTo(notes[1].timeAppear + 0.09);
        Counter.bonusTileHit.ShouldBe(0);
        // With that tile played, the same place means the box.
        rig.TapAt(notes[1].timeAppear + 0.12, rig.LaneX(1), rig.LineY, finger: 1);
        rig.PlayTo(3);
        (rig.Grades.Count, rig.Losses.Count, Counter.bonusTileHit).ShouldBe((4, 0, 1));
    }

    [Fact]
    public void ABoxRidesTwoLanesBesideItsTileAndIsTappedOnce()
    {
        using var rig = new PlayRig();
        var note = PlayRig.Note(3);
        rig.Start([note, PlayRig.Note(30)]);
        rig.PlayTo(2.5);
        // The box is put together by hand and starts switched off; Setup places it beside its
        // tile.
        var node = new Node("Box") { IsOn = false };
        var box = node.Add<TileBonus>();
        box.sprite = node.Add<SpriteRenderer>();
        box.bonusSprite = new Node("Icon", node).Add<SpriteRenderer>();
        node.Add<BoxCollider>().Size = new Vector2(2, 4);
        rig.Stage.Scene.Add(node);
        var tile = rig.TileOf(note)!;
        box.Setup(tile);
        Math.Abs(node.Position.X - tile.Node.Position.X).ShouldBe(2 * rig.Engine.tileSizeX, 0.01f);

        var taps = 0;
        // The callback is static and is assigned, not added, so it is cleared again below to keep
        // later boxes from calling into this test.
        BonusTileManager.OnTileBonus_Hit = _ => taps++;
        rig.TapAt(2.9, rig.LaneX(TileBonus.GetLane(tile.lane)), rig.LineY);
        // The second tap on the same place finds the box already used, so taps stays at 1.
        rig.TapAt(2.95, rig.LaneX(TileBonus.GetLane(tile.lane)), rig.LineY);
        rig.TapNoteAt(3, note);
        rig.PlayTo(3.1);
        BonusTileManager.OnTileBonus_Hit = null;
        (taps, box.isSetup, rig.Losses.Count).ShouldBe((1, false, 0));

        // The same box can be set up again. This time nobody taps it, and by 5 s it has switched
        // itself off.
        box.Setup(tile);
        rig.PlayTo(5);
        (box.isSetup, node.IsOn).ShouldBe((false, false));
    }

    [Fact]
    public void TheRushToACheckpointEndsInTheSong()
    {
        using var rig = new PlayRig();
        rig.Start(PlayRig.Notes(4));
        rig.Engine.Stop();
        var effect = rig.Engine.Node.GetBelow<SkipTileEffect>()!;
        effect.Node.IsOn.ShouldBeFalse();
        var started = false;
        rig.Engine.StartSkipGameToCheckPoint(new CheckpointDataModel { star = 3 }, () => started = true);
        rig.Stage.Seconds(0.5);
        effect.tilesParent.Children.Count(static child => child.IsOn).ShouldBeGreaterThan(3);
        // After 1.1 s the four skipped notes have paid 5 points each, but the callback is still to
        // come; it follows within the next two seconds, with the song playing.
        rig.Stage.Seconds(0.6);
        (Counter.score, started).ShouldBe((4 * 5, false));
        rig.Stage.Seconds(2);
        (started, rig.Engine.isPlaying).ShouldBe((true, true));
    }

    [Fact]
    public void SchemesKeepTheColoursThatCanBeRead()
    {
        var config = JsonMapper.Read<TileConfig>(
            """{"tiles":[{"type":"holder","colors":["","#ff0000","nothing","#00ff00"],"holdColor":"?"},{"type":"holder"}]}""")!;
        var scheme = config.GetHolderConfig()!;
        // The empty and the unreadable colour are dropped and the rest keep their order. The first
        // of the two holder entries is taken, and an unreadable hold colour becomes white.
        scheme.Colors.ShouldBe([Tint.Parse("#ff0000"), Tint.Parse("#00ff00")]);
        scheme.HoldColor.ShouldBe(Tint.White);
    }

    [Fact]
    public void HeldSlidAndTappedTilesLeaveNothingToTheCollector()
    {
        using var rig = new PlayRig();
        List<NoteData> notes = [];
        for (var i = 0; i < 60; i++)
        {
            // One note a second, in turn held, slid and tapped. Only the tapped kind has no
            // duration.
            var note = PlayRig.Note(2 + i, (i % 3) switch { 0 => NoteDataType.Multi, 1 => NoteDataType.Slide, _ => NoteDataType.Single }, i, i % 3 == 2 ? 0 : 0.7);
            // The two segments add up to the note's 0.7 s.
            if (note.type == NoteDataType.Slide)
                (note.segmentLane, note.segmentDurationScaled, note.segmentMidi) = ([1, 1], [0.4f, 0.3f], [1000, 2000]);
            notes.Add(note);
        }
        rig.Engine.isAutoplay = true;
        rig.Start(notes, 64);
        // Playing to 14 s first takes each kind through several times before the measuring starts.
        rig.PlayTo(14);
        // In three seconds comes one of each.
        rig.Stage.LeastAllocated(frames: 180).ShouldBe(0);
        // A song that had stopped would allocate nothing either, so it must still be running.
        rig.Engine.isPlaying.ShouldBeTrue();
    }
}
