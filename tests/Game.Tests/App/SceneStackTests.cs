using Game.App;
using Game.Core;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

public sealed class SceneStackTests : IDisposable
{
    private readonly NavigationStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Pop_ups_lie_on_each_other_with_a_shield_below_each()
    {
        foreach (var name in (string[])["First", "Second", "Third", "Fourth"])
            stage.AddScene(name);
        stage.Stack.Screen("First");
        stage.Stack.PopUp("Second");
        stage.Stack.PopUp("Third");
        stage.Stack.PopUp("Fourth");
        stage.Seconds(2);

        Orders("Second").ShouldBe([11, 12]);
        Orders("Third").ShouldBe([21, 22]);
        Orders("Fourth").ShouldBe([31, 32]);
        ShieldOrders().ShouldBe([10, 20, 30]);

        stage.Stack.ClosePopupWithName("Third");
        stage.Seconds(1);
        stage.Stack.PopUps.ShouldBe(["Fourth", "Second"]);
        ShieldOrders().ShouldBe([10, 20]);
        Orders("Fourth")[0].ShouldBeGreaterThan(20);

        stage.Stack.PopUp("Third");
        stage.Seconds(1);
        Orders("Third")[0].ShouldBeGreaterThan(Orders("Fourth")[1], "the newest lies on top");

        stage.AddView("MessageOnlinePopup");
        stage.Navigation.OpenPopup(Scenes.MessageOnlinePopup);
        stage.Seconds(1);
        stage.PressBack();
        stage.Seconds(1);
        SV_Root.Instance.HavePopup().ShouldBeFalse();
        stage.Stack.M_StackPopUp.ShouldBe(3);
        stage.PressBack();
        stage.Seconds(1);
        stage.Stack.PopUps.ShouldBe(["Fourth", "Second"]);
    }

    [Fact]
    public void A_scene_that_cannot_open_leaves_everything_in_use()
    {
        stage.AddScene(nameof(Scenes.ModeMenu));
        stage.AddScene(nameof(Scenes.Lobby));
        Templates.RegisterScene("Broken", _ => throw new InvalidOperationException("on purpose"));
        stage.Navigation.OpenScene(Scenes.ModeMenu);
        stage.Seconds(1);

        Templates.HasScene(nameof(Scenes.END)).ShouldBeFalse();
        stage.Navigation.OpenScene(Scenes.END);
        stage.Stack.PopUp("Missing");
        stage.Stack.PopUp("Broken");
        stage.Stack.LoadMenu("Missing");
        stage.Seconds(1);

        stage.Navigation.CurrentScene.ShouldBe(Scenes.ModeMenu);
        stage.Stack.IsSceneActive(nameof(Scenes.ModeMenu)).ShouldBeTrue();
        (stage.Stack.M_IsBusy, stage.Stack.IsBlocked, stage.Stack.M_StackPopUp).ShouldBe((false, false, 0));

        stage.Navigation.OpenScene(Scenes.Lobby);
        stage.Seconds(1);
        stage.Stack.TopScreen.ShouldBe(nameof(Scenes.Lobby));
        stage.Stack.IsSceneActive(nameof(Scenes.ModeMenu)).ShouldBeFalse();
    }

    private int[] Orders(string scene) => [.. stage.Stack.GetRoot(scene)!.GetAllBelow<Canvas>().Select(canvas => canvas.Order)];

    private static int[] ShieldOrders() =>
        [.. SceneTree.FindNode("Shields")!.Children.Where(shield => shield.IsOn).Select(shield => shield.Get<Canvas>()!.Order)];
}
