using Game.App;
using Game.Core;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>What the player opens comes at once, whatever else is on its way.</summary>
public sealed class BusyStartTests : IDisposable
{
    private readonly NavigationStage stage = new();
    private readonly SlowServer server = new(delay: 2000);

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Three_pop_ups_of_one_frame_open_in_order_while_forty_covers_load()
    {
        for (var i = 0; i < 40; i++)
            Resources2.Load_Web<Picture>(server.Address + i);
        stage.Frames(5);
        stage.AddView("QuestInfo");
        stage.AddView("QuestNoti");
        stage.AddScene("ThanksPopUp");
        var drawing = 0;
        Resources2.Load_Resources<Sprite>("own-music/cover", _ => drawing++);

        stage.Navigation.OpenPopup(Scenes.QuestInfo);
        stage.Navigation.OpenPopup(Scenes.ThanksPopUp);
        stage.Navigation.OpenPopup(Scenes.QuestNoti);
        stage.Seconds(0.3);

        stage.Heard.Where(it => it.Contains("set")).ShouldBe(["QuestInfo set", "QuestNoti set", "ThanksPopUp set"]);
        var (scene, view) = (stage.Stack.GetRoot("ThanksPopUp")!, SV_Root.Instance.top!);
        (view.Node.Name, view.ViewState, scene.IsVisible).ShouldBe(("QuestNoti", SVState.Ready, true));
        view.Node.Get<Canvas>()!.Order.ShouldBeGreaterThan(scene.GetAllBelow<Canvas>().Max(canvas => canvas.Order));
        stage.Until(() => drawing == 1).ShouldBeTrue();
    }
}
