using Game.Charts;
using Game.Gameplay.Scene;

namespace Game.Tests.Gameplay;

public sealed class TouchHintTests
{
    [Theory]
    [InlineData(NoteDataType.Single, 1)]
    [InlineData(NoteDataType.Dual_Single, 2)]
    public void A_revived_run_shows_the_tiles_it_waits_for_until_one_is_tapped(NoteDataType type, int hands)
    {
        using var rig = new PlayRig();
        var hint = EffectTouchStart.Build(rig.Engine.Node, rig.Engine);
        List<NoteData> notes = [.. Enumerable.Range(0, hands).Select(_ => PlayRig.Note(2, type)), PlayRig.Note(4)];
        rig.Start(notes);
        rig.PlayTo(4);
        Shown().ShouldBe(0);

        rig.Engine.Continue();
        Shown().ShouldBe(hands);
        for (var i = 0; i < hands; i++)
        {
            var place = hint.listEffectTouch[i].Position;
            (place.X - rig.TileOf(notes[i])!.Node.Position.X).ShouldBe(0, 0.01f);
            (place.Y - rig.Engine.perfectLine!.Position.Y).ShouldBe(0, 0.05f);
        }

        rig.TapNoteAt(rig.Clock + 0.1, notes[0]);
        rig.PlayFor(0.2);
        Shown().ShouldBe(0);

        int Shown() => hint.listEffectTouch.Count(static hand => hand.IsVisible);
    }

    [Fact]
    public void The_hint_leaves_when_a_tap_beside_the_tiles_goes_on_with_the_song()
    {
        using var rig = new PlayRig();
        var hint = EffectTouchStart.Build(rig.Engine.Node, rig.Engine);
        rig.Start(PlayRig.Notes(20));
        rig.PlayTo(1.5);
        rig.Engine.Pause();
        rig.Engine.Continue();
        hint.listEffectTouch[0].IsVisible.ShouldBeTrue();
        rig.Engine.UnPauseInterup();
        hint.listEffectTouch[0].IsVisible.ShouldBeFalse();
    }

    [Fact]
    public void A_tile_that_has_all_but_left_the_screen_is_pointed_at_in_sight()
    {
        using var rig = new PlayRig();
        var hint = EffectTouchStart.Build(rig.Engine.Node, rig.Engine);
        var note = PlayRig.Note(2);
        rig.Start([note, PlayRig.Note(6)]);
        rig.PlayTo(2);
        rig.Engine.Pause();
        var (tile, edge) = (rig.TileOf(note)!, rig.Engine.bottom!.Position.Y);
        tile.Node.Position = tile.Node.Position with { Y = edge - 0.8f * tile.tileSizeY };

        rig.Engine.Continue();
        hint.listEffectTouch[0].Position.Y.ShouldBeGreaterThan(edge);
    }
}
