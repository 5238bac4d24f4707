/*
 * Compares a full scene with its recorded picture, then moves one tile slightly to prove that the
 * comparison would notice.
 */
using System.Numerics;
using Stage.Drawing;

namespace Stage.Tests.Ui;

public sealed class BusySceneTests : IDisposable
{
    private readonly TouchStage stage = new(0.25f);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Looks_as_on_record_and_a_tile_one_pixel_off_is_noticed()
    {
        var lanes = BusyScene.Build(stage.Scene, stage.Canvas, onlyLatin: true);
        stage.Frames(20);
        stage.Check("busy");

        using var seen = stage.Take();
        lanes.Children[8].LocalPosition += new Vector3(0, 0.04f, 0);
        // No time may pass between the two pictures, or moving parts would differ too and hide
        // whether the tile was noticed.
        stage.Step = 0;
        stage.Frames();
        using var moved = stage.Take();
        PictureDifference.Between(seen, moved).Worst.ShouldBeGreaterThan(Shots.Tolerance * 2);
    }
}
