/*
 * Drives the stack of pop-ups through SV_Root on a navigation stage whose views are made by name,
 * and reads the results from the stack, from the nodes and from what the stage heard. Loading and
 * closing need time to pass, so the tests let the stage run before they look.
 */
using Game.App;
using Game.Core;
using Stage.Nodes;

namespace Game.Tests.App;

public sealed class ViewStackTests : IDisposable
{
    private const string First = "QuestInfo";
    private const string Second = "QuestNoti";

    private readonly NavigationStage stage = new();

    public void Dispose() => stage.Dispose();

    private static SV_Root Root => SV_Root.Instance;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_a_pop_up_brings_back_the_one_below_with_its_data(bool removeOnClose)
    {
        stage.AddView(First, view => view.removeOnClose = removeOnClose);
        stage.AddView(Second);
        Root.LoadPopup(First, 1);
        stage.Seconds(1);
        // Asking again for the pop-up on top hands it new data but adds no second entry: two
        // closings below empty the stack.
        Root.LoadPopup(First, 2);
        Root.LoadPopup(Second, 3);
        stage.Seconds(1);
        IsSeen(First).ShouldBeFalse();

        Root.Close();
        stage.Seconds(1);
        (Root.CurrentPopup, IsSeen(First), IsSeen(Second)).ShouldBe((First, true, false));
        Root.Close();
        stage.Seconds(1);
        (Root.HavePopup(), Root.top).ShouldBe((false, null));
        string[] heard = [$"{First} set 1", $"{First} set 2", $"{Second} set 3"];
        // A view that is removed on closing has to be made anew when it comes back, so it is given
        // its latest data, 2, once more. A view that was merely hidden still has it.
        stage.Heard.ShouldBe(removeOnClose ? [.. heard, $"{First} set 2"] : heard);
    }

    [Fact]
    public void A_failed_template_answers_and_the_next_request_tries_again()
    {
        Root.LoadPopup("LatePopup");
        Root.LoadPopup("MissingPopup");
        stage.Seconds(1);
        Root.HavePopup().ShouldBeFalse();

        stage.AddView("LatePopup");
        Root.LoadPopup("LatePopup");
        Root.LoadPopup("LatePopup");
        stage.Seconds(1);
        (Root.CurrentPopup, stage.Heard.Count).ShouldBe(("LatePopup", 1));
    }

    [Fact]
    public void Memory_is_purged_at_most_every_fifteen_seconds_and_never_during_a_song()
    {
        Root.LoadPopup("AnyPopup");
        // The notices come 0, 10 and 16 seconds after the first purge, so the second is ignored
        // and the third purges again.
        foreach (var (wait, purges) in ((double, int)[])[(0, 1), (10, 1), (6, 2)])
        {
            stage.Seconds(wait);
            SceneTree.Notify(AppNotice.LowMemory);
            Root.Purges.ShouldBe(purges);
        }
        stage.AddScene(nameof(Scenes.GamePlay));
        stage.Navigation.OpenScene(Scenes.GamePlay);
        stage.Seconds(20);
        SceneTree.Notify(AppNotice.LowMemory);
        Root.Purges.ShouldBe(2);
    }

    /// <summary>
    /// A pop-up that is still growing or shrinking does not count as seen, because its scale is not
    /// yet exactly 1.
    /// </summary>
    private static bool IsSeen(string name) => SceneTree.FindNode(name) is { IsVisible: true } node && node.LocalScale.X == 1;
}
