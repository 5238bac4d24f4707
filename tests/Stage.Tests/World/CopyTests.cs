using System.Numerics;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Stage.Tests.World;

public sealed class CopyTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void What_a_copy_holds_of_itself_is_its_own()
    {
        var tile = stage.Scene.Add("Tile");
        var light = new Node("Light", tile);
        tile.Add<MotionPlayer>().AddMotion(new Motion("hit").Track(static (node, at) => node.LocalScale = new Vector2(at), (0, 2), (1, 2)));
        tile.Add<Holder>().Part = new Part { Light = light, Switch = value => light.IsOn = value };

        var copy = tile.Copy();
        stage.Scene.Add(copy);
        copy.Get<MotionPlayer>()!.Play("hit");
        (copy.LocalScale.X, tile.LocalScale.X).ShouldBe((2, 1));

        var part = copy.Get<Holder>()!.Part!;
        part.Light.ShouldBe(copy.Children[0]);
        part.Switch!(false);
        (copy.Children[0].IsOn, light.IsOn).ShouldBe((false, true));
    }

    private sealed class Part : IInnerPart
    {
        public Node? Light;
        public Action<bool>? Switch;
    }

    private sealed class Holder : Component
    {
        public Part? Part;
    }

    [Fact]
    public void A_copied_tile_keeps_its_shape_and_words_and_shares_none_of_them()
    {
        var tile = stage.Scene.Add("Tile");
        tile.Add<PolygonCollider>().SetPoints([new(0, 0), new(1, 0), new(0, 1)]);
        tile.Add<WorldText>().Text = "first";
        tile.Add<Ribbon>().SetPoints([new(0, 0), new(0, 5)]);
        tile.Get<Ribbon>()!.Bounds.Height.ShouldBe(5);

        var copy = tile.Copy();
        stage.Scene.Add(copy);
        copy.Get<PolygonCollider>()!.Contains(new Vector2(0.2f, 0.2f)).ShouldBeTrue();
        copy.Get<WorldText>()!.Text.ShouldBe("first");

        copy.Get<WorldText>()!.Text = "second";
        copy.Get<Ribbon>()!.SetPoints([new(0, 0), new(0, 2)]);
        copy.Get<Ribbon>()!.Bounds.Height.ShouldBe(2);
        tile.Get<Ribbon>()!.Bounds.Height.ShouldBe(5);
        tile.Get<WorldText>()!.Text.ShouldBe("first");
    }
}
