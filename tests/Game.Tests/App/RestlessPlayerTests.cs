using Game.App;
using Game.Core;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

/// <summary>Opens and closes everything faster than it can move, as nobody should and somebody will.</summary>
public sealed class RestlessPlayerTests : IDisposable
{
    private static readonly Scenes[] screens = [Scenes.RoomPlayer, Scenes.Lobby, Scenes.ResultUI];
    private static readonly Scenes[] popUps = [Scenes.ThanksPopUp, Scenes.SurvayPopUp, Scenes.PopularPopup, Scenes.ShowImageShare];
    private static readonly Scenes[] views = [Scenes.MessageOnlinePopup, Scenes.ProfilePopup, Scenes.PasswordPopup, Scenes.QuestInfo];

    private readonly NavigationStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_stays_locked_or_left_behind(int seed)
    {
        foreach (var (index, scene) in screens.Concat(popUps).Index())
            stage.AddScene(scene.GetName(), isCache: index % 3 != 1);
        foreach (var (index, view) in views.Index())
            stage.AddView(view.GetName(), it => it.removeOnClose = index % 2 == 1);
        var random = new Random(seed);

        Roam(random, 500);
        var (nodes, canvases) = (CountNodes(), Canvas.All.Count);
        Roam(random, 500);
        stage.CountHeld().ShouldBeLessThan(4, "what has ended is garbage");
        CountNodes().ShouldBeInRange(nodes - 20, nodes + 20);
        Canvas.All.Count.ShouldBe(canvases);
    }

    private void Roam(Random random, int steps)
    {
        for (var i = 0; i < steps; i++)
        {
            switch (random.Next(9))
            {
                case 0:
                    stage.Navigation.OpenScene(Pick(screens));
                    break;
                case 1 or 2:
                    stage.Navigation.OpenPopup(Pick(popUps), i);
                    break;
                case 3 or 4:
                    stage.Navigation.OpenPopup(Pick(views), i);
                    break;
                case 5:
                    stage.Navigation.ClosePopupWithName(Pick(popUps).GetName());
                    break;
                case 6 when random.Next(5) == 0:
                    stage.Navigation.CloseAllPopup();
                    break;
                case 7:
                    stage.Navigation.CloseScene();
                    break;
                default:
                    stage.PressBack();
                    break;
            }
            stage.Frames(random.Next(12));
        }

        // The back key alone must lead out of everything, and then the first screen opens as ever.
        for (var i = 0; i < steps && (i < 20 || stage.Stack.M_StackPopUp > 0 || SV_Root.Instance.HavePopup()); i++)
        {
            stage.PressBack();
            stage.Seconds(0.8);
        }
        (stage.Stack.M_StackPopUp, SV_Root.Instance.HavePopup()).ShouldBe((0, false));
        stage.Navigation.OpenScene(Scenes.Lobby);
        stage.Seconds(1);
        stage.Navigation.OpenScene(Scenes.RoomPlayer);
        stage.Seconds(1);

        stage.Stack.TopScreen.ShouldBe(nameof(Scenes.RoomPlayer));
        stage.Stack.IsSceneActive(nameof(Scenes.RoomPlayer)).ShouldBeTrue();
        (stage.Stack.M_IsBusy, stage.Stack.IsBlocked).ShouldBe((false, false));
        SceneTree.FindNode("Shields")!.Children.ShouldAllBe(shield => !shield.IsOn);
        SceneTree.FindNode("Fader")!.IsOn.ShouldBeFalse();
        stage.Stack.SceneRoot().Children.Where(scene => scene.IsOn).ShouldHaveSingleItem();

        Scenes Pick(Scenes[] from) => from[random.Next(from.Length)];
    }

    private static int CountNodes() => SceneTree.Scenes.Append(SceneTree.KeptScene).SelectMany(scene => scene.Roots).Sum(Count);

    private static int Count(Node node) => 1 + node.Children.Sum(Count);
}
