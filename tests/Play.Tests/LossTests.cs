using Game.Charts;
using Game.Gameplay.Engine;
using Stage.World;

namespace Game.Tests.Gameplay;

public sealed class LossTests
{
    [Fact]
    public void AMissedTileComesBackToTheLine()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(20);
        rig.Start(notes);
        rig.PlayTo(4);
        rig.Losses.ShouldHaveSingleItem().ShouldBe(2.72 + 0.5, 0.04);
        rig.AboveLine(notes[0]).ShouldBe(0, 0.02f);
        GamePlayLoseLogic.Instance.GetLowestTile()!.noteData.ShouldBe(notes[0]);
    }

    [Fact]
    public void TheMissedTileIsLitAndTheViewShakesAndRests()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(4);
        rig.Start(notes);
        rig.PlayTo(2.5);
        var camera = rig.Engine.cam!;
        var shaken = 0f;
        while (rig.Losses.Count == 0)
        {
            rig.Stage.Frames();
            shaken = Math.Max(shaken, Math.Abs(camera.Shift.X));
        }
        var rim = rig.Engine.Node.GetBelow<LossLight>()!.Node.Children[0].Get<SpriteRenderer>()!;
        (rim.Alpha, camera.Shift).ShouldBe((1, default));
        shaken.ShouldBeInRange(0.05f, 0.1f);
        rim.Bounds.Contains(rig.TileOf(notes[0])!.sprite!.Bounds.Center).ShouldBeTrue();
    }

    [Fact]
    public void AWrongTapMarksItsLane()
    {
        using var rig = new PlayRig();
        var notes = PlayRig.Notes(20);
        var logic = GamePlayLoseLogic.Instance;
        logic.SetSpriteLose(DefaultTileSet.Create().tileLose);
        rig.Start(notes);
        rig.PlayTo(1.9);
        var lane = (rig.TileOf(notes[0])!.lane + 1) % 4;
        rig.TapAt(2, rig.LaneX(lane) + 0.9f, rig.LineY);
        rig.PlayTo(2.3);
        logic.spriteLose!.Node.Position.X.ShouldBe(rig.Engine.GetLaneX(lane), 0.01f);
        rig.PlayTo(3.2);
        rig.Losses.ShouldHaveSingleItem().ShouldBe(3, 0.04);
        rig.PlayTo(5.2);
        logic.spriteLose.Node.Position.X.ShouldBeLessThan(-50);
    }

    /// <summary>Both leave the screen in the frame that loses the run, and both come back with it.</summary>
    [Fact]
    public void ThePlayedPartnerOfAMissedTileStaysWithIt()
    {
        using var rig = new PlayRig();
        List<NoteData> notes = [PlayRig.Note(2, NoteDataType.Dual_Single), PlayRig.Note(2, NoteDataType.Dual_Single), .. PlayRig.Notes(20, from: 5)];
        rig.Start(notes);
        rig.TapNoteAt(2, notes[0]);
        rig.PlayTo(4);
        rig.Losses.Count.ShouldBe(1);
        rig.Engine.Continue();
        rig.TapNoteAt(4.1, notes[1]);
        rig.PlayTo(4.2);
        rig.Engine.isPlaying.ShouldBeTrue();
        rig.TileOf(notes[0]).ShouldNotBeNull();
    }

    [Fact]
    public void RedTilesAreNotTheLowestAndPartnersComeTogether()
    {
        using var rig = new PlayRig();
        List<NoteData> notes =
            [PlayRig.Note(1.9, NoteDataType.Red_Tile_Single, 0), PlayRig.Note(2.5, NoteDataType.Dual_Single), PlayRig.Note(2.5, NoteDataType.Dual_Single), PlayRig.Note(4)];
        rig.Start(notes);
        rig.PlayTo(1);
        GamePlayLoseLogic.Instance.GetDualLowestTile().Select(tile => tile.noteData).ShouldBe([notes[1], notes[2]]);
    }
}
