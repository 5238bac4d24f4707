using System.Numerics;
using Stage.Frame;
using Stage.World;

namespace Stage.Tests.World;

public sealed class CopyTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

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
