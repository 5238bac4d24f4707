using System.Numerics;
using Game.Config;
using Game.Ui.Songs;

namespace Game.Tests.Ui;

public sealed class DiscoveryLayoutTests
{
    [Fact]
    public void Albums_begun_come_first_the_most_played_before_the_others_and_those_played_through_last() =>
        PlayedFirst.Order("ABCD".Select(static name => name.ToString()), [("A", 5), ("B", 2), ("gone", 2), (null, 2), ("D", 1)],
            static name => name switch { "A" => 5, "B" => 4, _ => 3 }).ShouldBe(["B", "D", "C", "A"]);

    [Fact]
    public void Rows_stand_in_their_configured_order_with_the_music_notes_in_second_place()
    {
        DiscoveryCateModel[] layout = [Row(2, 3), Row(0, 1), Row(6, 2), Row(4, 0), Row(5, 1)];
        DiscoveryOrder.Of(layout, hasShards: false).Select(static row => row.id).ShouldBe([5, 6, 2]);
        DiscoveryOrder.Of(layout, hasShards: true).Select(static row => (row.id, row.pos)).ShouldBe([(5, 1), (10, 2), (6, 3), (2, 4)]);
        DiscoveryOrder.Of([Row(5, 1), Row(6, 3)], hasShards: true)[0].id.ShouldBe(10);

        static DiscoveryCateModel Row(int id, int place) => new() { id = id, pos = place };
    }

    [Fact]
    public void Cells_of_a_grid_grow_with_the_screen_and_fill_its_width()
    {
        var shape = GridShape.Albums(882);
        (shape.Cell, shape.Left).ShouldBe((new Vector2(261, 327), 19));
        var sides = shape.Padding(882);
        (sides.Left + sides.Right + 3 * 261 + 2 * 20).ShouldBe(882);
    }
}
