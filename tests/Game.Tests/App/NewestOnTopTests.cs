using Game.Core;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>Scenes and views lie on each other in the order in which they were asked for.</summary>
public sealed class NewestOnTopTests : IDisposable
{
    private const Scenes View = Scenes.QuestInfo;
    private const Scenes Scene = Scenes.ThanksPopUp;
    private const Scenes Newest = Scenes.ProfilePopup;

    private readonly NavigationStage stage = new();

    public NewestOnTopTests()
    {
        stage.AddScene(nameof(Scenes.Lobby));
        stage.AddScene(nameof(Scenes.ModeMenu));
        stage.AddScene(Scene.GetName());
        stage.AddView(View.GetName());
        stage.AddView(Newest.GetName());
        stage.Navigation.OpenScene(Scenes.Lobby);
        stage.Seconds(1);
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(View, Scene, Newest)]
    [InlineData(Scene, View, Newest)]
    [InlineData(View, Newest, Scene)]
    public void Pop_ups_of_one_frame_open_in_order_and_the_back_key_closes_the_newest(params Scenes[] popUps)
    {
        foreach (var popUp in popUps)
            stage.Navigation.OpenPopup(popUp);
        stage.Seconds(1);

        for (var i = popUps.Length - 1; i >= 0; i--)
        {
            Front().ShouldBe(popUps[i].GetName());
            if (i == 1)
                stage.Navigation.Close();
            else
                stage.PressBack();
            stage.Seconds(1);
        }
        Front().ShouldBeNull();
        stage.Stack.TopScreen.ShouldBe(nameof(Scenes.Lobby));
    }

    [Fact]
    public void A_new_screen_takes_the_place_of_what_was_opened_before_it()
    {
        stage.Navigation.OpenPopup(View);
        stage.Navigation.OpenPopup(Scene);
        stage.Seconds(1);
        stage.Navigation.OpenScene(Scenes.ModeMenu);
        stage.Navigation.OpenPopup(Newest);
        stage.Seconds(1);
        Front().ShouldBe(Newest.GetName());
        stage.Navigation.Close(Newest);
        stage.Seconds(1);
        (Front(), stage.Navigation.CurrentScene).ShouldBe((null, Scenes.ModeMenu));

        stage.Navigation.OpenScene(View);
        stage.Seconds(1);
        (Front(), stage.Navigation.CurrentScene, stage.Navigation.BeforeScene).ShouldBe((View.GetName(), View, Scenes.ModeMenu));
        stage.PressBack();
        stage.Seconds(1);
        (Front(), stage.Navigation.CurrentScene).ShouldBe((null, Scenes.ModeMenu));
    }

    /// <summary>Whose canvas lies over all others that are seen.</summary>
    private static string? Front() => Canvas.All
        .Where(canvas => canvas.Node.IsVisible)
        .Select(canvas => (canvas.Order, Top: Names.FirstOrDefault(name => IsBelow(canvas.Node, name))))
        .Where(it => it.Top != null)
        .OrderBy(it => it.Order)
        .LastOrDefault().Top;

    private static string[] Names => [View.GetName(), Scene.GetName(), Newest.GetName()];

    private static bool IsBelow(Node? node, string name) => node != null && (node.Name == name || IsBelow(node.Parent, name));
}
