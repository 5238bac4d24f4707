using System.Numerics;
using Game.Core;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Tests.Core;

public sealed class WidgetTests : IDisposable
{
    private readonly TestStage stage = new() { Step = 0.1 };

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_countdown_shows_whole_seconds_and_ends_once()
    {
        var label = Box("Timer", 200, 50).With<Label>();
        var timer = label.Node.Add<UITimer>(timer => timer.countText = label);
        var heard = new List<string>();
        timer.OnStart += () => heard.Add("start");
        timer.OnComplete += () => heard.Add("end");

        timer.Init(2.5f, run: true);
        label.Text.ShouldBe("3s");
        stage.Seconds(2.3);
        (label.Text, heard.Count).ShouldBe(("1s", 1));
        stage.Seconds(1);
        label.Text.ShouldBe("0s");
        heard.ShouldBe(["start", "end"]);
    }

    [Theory]
    [InlineData(10, "abcdefghijkl", "abcdefg...")]
    [InlineData(10, "abcdefghij", "abcdefghij")]
    [InlineData(3, "abcdefghijkl", "abcdefghijkl")]
    [InlineData(5, "a🎧cdef", "a...")]
    public void Texts_are_cut_to_a_number_of_letters(int limit, string text, string shown)
    {
        var short_ = Box("Name", 900, 50).With<TextZel>(zel => zel.limitChar = limit);
        short_.Text = text;
        short_.Node.Get<Label>()!.Text.ShouldBe(shown);
    }

    [Fact]
    public void The_loading_screen_shows_five_pictures_that_stay_for_the_run()
    {
        string[] Show()
        {
            var views = Enumerable.Range(0, 5).Select(i => Box($"Icon {i}", 100, 100).With<LoadingIconView>(view => view.icon = view.Node.Add<Image>())).ToList();
            stage.Scene.Add("Loading").Add<SongLoadingScreenConfig>(it => it.iconviews = views);
            return [.. views.Select(view => view.icon.Sprite!.Name)];
        }

        var first = Show();
        first.Distinct().Count().ShouldBe(5);
        Show().ShouldBe(first);
        Enumerable.Range(1, 30).Where(i => !Art.Has($"loading_screen_image/square{i}")).ShouldBeEmpty();
    }

    private Box Box(string name, float width, float height)
    {
        var box = stage.Scene.Add(name).Box();
        box.Size = new Vector2(width, height);
        return box;
    }
}
