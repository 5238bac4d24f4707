using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.World;

namespace Stage.Tests.World;

/// <summary>Fingers on colliders of the world. The camera shows 10.8 x 19.2 units around the origin.</summary>
public sealed class PointerTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> told = [];

    public PointerTests() => stage.Scene.Add("Camera").Add<Camera2D>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Two_fingers_in_one_frame_press_two_colliders_each_with_its_own_stamp()
    {
        AddBox("left", -3, 0);
        AddBox("right", 3, 0);

        PointerHub.Press(1, At(-3, 0), 1_000_000);
        PointerHub.Press(2, At(3, 0.5f), 1_700_000);
        stage.Frames();
        told.ShouldBe(["left enter 1", "left down 1 @1000000 (-3, 0)", "right enter 2", "right down 2 @1700000 (3, 0.5)"]);
    }

    [Fact]
    public void A_resting_finger_gets_an_exit_when_its_collider_slides_away()
    {
        var box = AddBox("tile", 0, 0);
        PointerHub.Press(1, At(0, 0), 5);
        stage.Frames(3);
        told.Clear();

        box.LocalPosition = new Vector3(0, -3, 0);
        stage.Frames();
        told.ShouldBe(["tile exit 1"]);

        // Its release still goes to the one that was pressed.
        PointerHub.Release(1, At(0, 0), 9);
        told.ShouldBe(["tile exit 1", "tile up 1 @9"]);
    }

    [Fact]
    public void The_one_drawn_on_top_takes_the_press_and_its_parent_hears_of_it()
    {
        AddBox("below", 0, 0, order: 1);
        var top = AddBox("top", 0, 0, order: 2);
        // A part without handlers of its own.
        var part = new Node("part", top);
        part.Add<BoxCollider>();
        part.Add<SpriteRenderer>().Order = 3;
        stage.Frames();

        PointerHub.Press(1, At(0, 0), 0);
        told.ShouldBe(["top enter 1", "top down 1 @0 (0, 0)"]);

        told.Clear();
        top.IsOn = false;
        PointerHub.Press(2, At(0, 0), 0);
        told.ShouldBe(["below enter 2", "below down 2 @0 (0, 0)"]);
    }

    [Theory]
    [InlineData("TopLayer", 0, 0f)]
    [InlineData("Default", 1, 5f)]
    [InlineData("Default", 0, -1f)]
    [InlineData("Default", 0, 0f)]
    public void Layer_then_order_then_nearness_then_the_tree_decide_what_lies_on_top(string layer, int order, float z)
    {
        var above = AddBox("above", 0, 0);
        AddBox("below", 0, 0);
        // Later in the tree would win, so the other is moved behind it.
        above.SiblingIndex = 10;
        above.LocalPosition = new Vector3(0, 0, z);
        (above.Get<SpriteRenderer>()!.Layer, above.Get<SpriteRenderer>()!.Order) = (layer, order);
        stage.Frames();
        PointerHub.Press(1, At(0, 0), 0);
        told[0].ShouldBe("above enter 1");
    }

    [Fact]
    public void A_press_in_a_wide_window_lands_on_the_phone_between_the_bars()
    {
        using var display = Display.InMemory(1000, 960);
        Screen.Open(display);
        AddBox("tile", 2, -3);
        // 50 pixels a unit, with the phone's middle in the window's.
        PointerHub.Take(new PointerEvent(3, PointerPhase.Down, new Vector2(500 + 100, 480 + 150), 77));
        told.ShouldBe(["tile enter 3", "tile down 3 @77 (2, -3)"]);
        Screen.Close();
    }

    [Fact]
    public void Each_camera_finds_only_what_it_shows()
    {
        var hall = stage.Scene.Add("Hall");
        var door = AddBox("door", 0, 0);
        door.SetParent(hall);
        AddBox("tile", 0, 0);
        stage.Scene.Add("Second").Add<Camera2D>(camera =>
        {
            (camera.Root, camera.Depth, camera.HalfHeight) = (hall, 1, 2);
            camera.Area = new Rect(0.5f, 0.5f, 0.5f, 0.5f);
        });

        PointerHub.Press(1, new Vector2(810, 1440), 0);
        PointerHub.Press(2, new Vector2(540, 900), 0);
        told.Where(line => line.Contains("down")).ShouldBe(["door down 1 @0 (0, 0)", "tile down 2 @0 (0, -0.6)"]);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.4, true)]
    [InlineData(2, false)]
    public void A_click_ends_where_it_began(double moved, bool clicks)
    {
        AddBox("button", 0, 0);
        PointerHub.Press(1, At(0, 0), 0);
        PointerHub.Move(1, At((float)moved, 0), 1);
        PointerHub.Release(1, At((float)moved, 0), 2);
        told.Contains("button click").ShouldBe(clicks);
    }

    [Fact]
    public void A_polygon_is_touched_only_inside_its_turned_shape()
    {
        var node = stage.Scene.Add("wedge");
        node.LocalAngle = 90;
        node.Add<PolygonCollider>().SetPoints([new(0, 0), new(4, 0), new(0, 2)]);
        node.Add<Listener>().Told = told;

        // Turned to the left, the long side stands upright and the short one points left.
        foreach (var (x, y, inside) in new[] { (-0.2f, 3.2f, true), (-1.6f, 0.2f, true), (-1.6f, 3.2f, false), (0.2f, 1f, false) })
        {
            told.Clear();
            PointerHub.Press(1, At(x, y), 0);
            PointerHub.Release(1, At(x, y), 0);
            (told.Count > 0).ShouldBe(inside, $"({x}, {y})");
        }
    }

    private static Vector2 At(float x, float y) => Camera2D.Main!.WorldToScreen(new Vector2(x, y));

    private Node AddBox(string name, float x, float y, int order = 0)
    {
        var node = stage.Scene.Add(name);
        node.LocalPosition = new Vector3(x, y, 0);
        node.Add<BoxCollider>().Size = new Vector2(2, 2);
        node.Add<SpriteRenderer>().Order = order;
        node.Add<Listener>().Told = told;
        return node;
    }

    private sealed class Listener : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
    {
        public List<string> Told = [];

        public void PointerDown(in Pointer pointer) =>
            Told.Add($"{Node.Name} down {pointer.Finger} @{pointer.Stamp} ({MathF.Round(pointer.World.X, 3) + 0}, {MathF.Round(pointer.World.Y, 3) + 0})");

        public void PointerUp(in Pointer pointer) => Told.Add($"{Node.Name} up {pointer.Finger} @{pointer.Stamp}");
        public void PointerEnter(in Pointer pointer) => Told.Add($"{Node.Name} enter {pointer.Finger}");
        public void PointerExit(in Pointer pointer) => Told.Add($"{Node.Name} exit {pointer.Finger}");
        public void PointerClick(in Pointer pointer) => Told.Add($"{Node.Name} click");
    }
}
