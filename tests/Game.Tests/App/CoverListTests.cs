using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Tests.App;

public sealed class CoverListTests : IDisposable
{
    private const int Rows = 5000;

    private readonly TouchStage stage = new();
    private readonly SlowServer server = new(delay: 15) { Content = path => CoverOf(int.Parse(path[1..])) };

    public void Dispose()
    {
        ImageFactory.ClearTextureData();
        server.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void Thousands_of_covers_from_a_slow_server_scroll_smoothly_and_never_show_on_the_wrong_row()
    {
        var list = stage.Canvas.Node.AddBox("List").Fill().With<RecyclingList>(it => it.Kind = new RowKind(150,
            row => row.AddBox("Cover").Fill().With<LoadWebImage>(image => image.autoLoad = false),
            (row, index) => row.GetBelow<LoadWebImage>()!.UpdateImageURL(server.Address + index)));
        list.Count = Rows;
        stage.Frames(2);

        var frames = new List<double>();
        for (var offset = 0f; offset < list.Scroll.End.Y; offset += 900)
        {
            list.Scroll.JumpTo(new Vector2(0, offset));
            var started = Effort.Now;
            stage.Frames();
            frames.Add((Effort.Now - started).TotalMilliseconds);
            CheckRows(list, mayBeMissing: true);
        }
        frames.Order().ElementAt(frames.Count * 9 / 10).ShouldBeLessThan(1000 / 60d, "nine frames of ten are in time");

        var (first, last) = list.Seen;
        stage.Until(() => Enumerable.Range(first, last - first + 1).All(index => CoverIn(list, index) != null)).ShouldBeTrue();
        CheckRows(list, mayBeMissing: false);
        server.MostAtOnce.ShouldBeLessThanOrEqualTo(5);
    }

    private static void CheckRows(RecyclingList list, bool mayBeMissing)
    {
        for (var index = list.Seen.First; index <= list.Seen.Last; index++)
        {
            if (CoverIn(list, index) is { } cover)
                cover.PixelAt(0, 0).ShouldBe(ColourOf(index), $"row {index}");
            else
                mayBeMissing.ShouldBeTrue($"row {index}");
        }
    }

    private static Picture? CoverIn(RecyclingList list, int index) => list.NodeOf(index)!.GetBelow<Image>()?.Sprite?.Picture;

    private static Tint ColourOf(int index) => Tint.FromRgb((uint)index * 7);

    private static byte[] CoverOf(int index)
    {
        var colour = (uint)index * 7;
        return Picture.FromPixels(1, 1, [(byte)(colour >> 16), (byte)(colour >> 8), (byte)colour, 255]).EncodePng();
    }
}
