/*
 * Checks where boxes end up on a stage of 1080 by 1920 units, with y counted upwards from the
 * lower edge. Each test places boxes by anchor or by margins, changes a parent, size or pivot, and
 * reads the resulting rectangle.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class BoxTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Boxes_follow_their_parent_by_their_anchors()
    {
        var panel = stage.Canvas.Box.AddBox("Panel").Place(Anchor.Middle, 0, 0, 600, 400);
        var filled = panel.AddBox("Filled").Fill(10, 20, 30, 40);
        var corner = panel.AddBox("Corner").Place(Anchor.TopRight, -15, -25, 100, 50);
        var strip = panel.AddBox("Strip").FillBottom(60, up: 5);
        // The panel spans 240 to 840 across and 760 to 1160 up. Margins go left, bottom, right,
        // top: 600 - 10 - 30 = 560 wide and 400 - 20 - 40 = 340 high.
        filled.OnScreen.ShouldBe(new Rect(250, 780, 560, 340));
        corner.OnScreen.ShouldBe(new Rect(725, 1085, 100, 50));

        panel.Size = new Vector2(800, 600);
        filled.OnScreen.ShouldBe(new Rect(150, 680, 760, 540));
        corner.OnScreen.ShouldBe(new Rect(825, 1185, 100, 50));
        strip.OnScreen.ShouldBe(new Rect(140, 665, 800, 60));

        // A place set on the node itself counts as well.
        corner.Node.Position = new Vector3(500, 900, 0);
        // The panel's right edge moves from 940 to 840 and its top stays at 1260, so the corner,
        // set to (500, 900), moves 100 to the left.
        panel.Size = new Vector2(600, 600);
        corner.OnScreen.Max.ShouldBe(new Vector2(400, 900));
    }

    [Fact]
    public void What_is_built_before_it_has_a_parent_fits_when_it_gets_one()
    {
        var row = new Node("Row");
        var inner = row.AddBox("Inner").Fill(5);
        row.Box().FillTop(100, down: 20);
        row.SetParent(stage.Canvas.Node);
        row.Box().OnScreen.ShouldBe(new Rect(0, 1800, 1080, 100));
        inner.OnScreen.ShouldBe(new Rect(5, 1805, 1070, 90));

        // The copy's child has to be laid out as well, not just the copied row.
        var copy = row.Copy(stage.Canvas.Node);
        copy.Children[0].Box().OnScreen.ShouldBe(inner.OnScreen);
    }

    [Fact]
    public void A_point_leads_from_one_canvas_to_another()
    {
        var other = Canvas.Create(stage.Scene, "Half");
        other.Reference = new Vector2(540, 960);
        var here = stage.Canvas.Box.AddBox("Here").Place(Anchor.BottomLeft, 100, 200, 50, 50);
        var there = other.Box.AddBox("There").Place(Anchor.BottomLeft, 0, 0, 20, 20);
        // The other canvas has half the reference size, so (100, 200) here is (50, 100) there.
        here.PointTo(there, Vector2.Zero).ShouldBe(new Vector2(50, 100));
    }

    [Fact]
    public void Turning_around_another_pivot_leaves_the_box_where_it_was()
    {
        var box = stage.Canvas.Box.AddBox("Box").Place(Anchor.Middle, 30, 40, 200, 100);
        // With the box turned, a new pivot shifts the position along turned axes, which an
        // unturned box would not show.
        box.Node.LocalAngle = 90;
        var before = box.OnScreen;
        box.MovePivot(Anchor.TopLeft);
        Vector2.Distance(box.OnScreen.Min, before.Min).ShouldBeLessThan(0.01f);
    }
}
