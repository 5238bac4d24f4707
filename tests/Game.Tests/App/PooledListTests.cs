using System.Numerics;
using Game.Services;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

public sealed class PooledListTests : IDisposable
{
    private readonly TouchStage stage = new();
    private readonly Node template = new("Item");
    private readonly GDKScrollView view;
    private int count = 100;

    public PooledListTests()
    {
        stage.Scene.Add(template);
        template.IsOn = false;
        view = stage.Canvas.Node.AddBox("List").PlaceMiddle(Anchor.Middle, 0, 0, 320, 300).With<GDKScrollView>(it =>
        {
            it.itemTemplate = template;
            it.defaultItemSize = new Vector2(100, 50);
        });
        view.SetItemCountFunc(() => count);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Only_items_in_sight_exist_and_the_oldest_come_back_first()
    {
        var filled = 0;
        view.SetUpdateFunc((index, item) =>
        {
            item.Name = index.ToString();
            filled++;
        });
        view.UpdateData();
        view.UpdateData();
        view.Shown.ShouldBeEmpty();
        stage.Frames();
        view.Shown.Keys.Order().ShouldBe([0, 1, 2, 3, 4, 5]);
        filled.ShouldBe(6);
        view.Scroll.Content.Height.ShouldBe(5000);

        var first = view.Shown[0];
        view.Scroll.JumpTo(new Vector2(0, 60));
        view.Shown.Keys.Order().ShouldBe([1, 2, 3, 4, 5, 6, 7]);
        view.Shown.Values.ShouldContain(first);

        view.ScrollTo(50);
        view.Shown.Keys.Min().ShouldBe(50);
        view.Shown.ShouldAllBe(entry => entry.Value.Name == entry.Key.ToString());

        count = 4;
        view.UpdateDataIncrementally(immediately: true);
        view.Scroll.JumpTo(Vector2.Zero);
        view.Shown.Keys.Order().ShouldBe([0, 1, 2, 3]);
        GDKPrefabPool.CountSpawned(template).ShouldBe(4);
    }

    [Theory]
    [InlineData(ItemLayoutType.HorizontalThenVertical, 3, 0, -100)]
    [InlineData(ItemLayoutType.HorizontalThenVertical, 5, 200, -100)]
    [InlineData(ItemLayoutType.VerticalThenHorizontal, 6, 100, -50)]
    [InlineData(ItemLayoutType.Horizontal, 7, 700, -50)]
    public void Items_wrap_where_the_next_would_not_fit(ItemLayoutType layout, int index, float x, float y)
    {
        view.layoutType = layout;
        view.UpdateData(immediately: true);
        view.GetItemLocalRect(index).ShouldBe(new Rect(x, y, 100, 50));
    }

    [Fact]
    public void A_scrolled_list_that_shrinks_shows_its_end_and_items_know_their_index()
    {
        view.UpdateData(immediately: true);
        view.ScrollTo(90);
        count = 10;
        view.UpdateData(immediately: true);
        view.Shown.Keys.Order().ShouldBe([4, 5, 6, 7, 8, 9]);
        view.Shown.ShouldAllBe(entry => view.IndexOf(entry.Value) == entry.Key);
        view.IndexOf(template).ShouldBe(-1);
    }

    [Fact]
    public void A_tall_item_stays_while_any_of_it_is_in_sight()
    {
        view.layoutType = ItemLayoutType.HorizontalThenVertical;
        view.SetItemSizeFunc(index => new Vector2(100, index == 0 ? 400 : 50));
        view.UpdateData(immediately: true);
        view.Scroll.JumpTo(new Vector2(0, 300));
        view.Shown.Keys.ShouldContain(0);
        view.Scroll.JumpTo(new Vector2(0, 401));
        view.Shown.Keys.ShouldNotContain(0);
    }

    [Fact]
    public void A_pool_hands_out_its_oldest_copy_and_ends_what_it_does_not_know()
    {
        var stranger = GDKPrefabPool.Spawn(template);
        GDKPrefabPool.Recycle(stranger);
        stranger.IsDestroyed.ShouldBeTrue();

        GDKPrefabPool.CreatePool(template, 3);
        var oldest = GDKPrefabPool.GetPooled(template);
        var first = GDKPrefabPool.Spawn(template);
        GDKPrefabPool.Spawn(template);
        GDKPrefabPool.Recycle(first);
        GDKPrefabPool.Spawn(template).ShouldBe(oldest[2]);
        (GDKPrefabPool.CountPooled(template), GDKPrefabPool.CountSpawned(template)).ShouldBe((1, 2));

        GDKPrefabPool.DestroyAll(template);
        oldest.ShouldAllBe(copy => copy.IsDestroyed);
    }

    [Fact]
    public void A_long_text_comes_in_pieces_of_five_lines()
    {
        var text = view.Node.Add<GDKScrollableText>();
        text.Init(string.Join("\r\n", Enumerable.Range(1, 12)));
        text.Chunks.ShouldBe(["1\n2\n3\n4\n5", "6\n7\n8\n9\n10", "11\n12"]);
    }
}
