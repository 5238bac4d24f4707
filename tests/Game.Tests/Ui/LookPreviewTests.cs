/*
 * Enters the cosmetic shop, leaves it for home and returns, then waits for the look preview's
 * spinner to go off and checks that its "Calm" node is on.
 */
using Game.App;
using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.Tests.Ui;

public sealed class LookPreviewTests
{
    [Theory]
    [InlineData(0.02)]
    [InlineData(0.1)]
    [InlineData(0.3)]
    public void A_look_that_was_left_while_it_was_painted_is_there_when_the_player_comes_back(double seconds)
    {
        using var screen = new ScreenStage(0.2f);
        var game = screen.Game;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        game.Until(static () => SceneTree.Find<UGUI_Home>(hidden: false) != null, "the menu");
        game.Seconds(1);
        // The shop gets only 0.02 to 0.3 seconds per visit, so that leaving can fall into the
        // painting, while home gets a full second.
        foreach (var panel in (MergeSceneType[])[MergeSceneType.COSMETIC_SHOP, MergeSceneType.HOME, MergeSceneType.COSMETIC_SHOP])
        {
            MessageBus.Annouce(MessageBusType.SetSceneType, panel);
            game.Seconds(panel == MergeSceneType.HOME ? 1 : seconds);
        }
        var preview = SceneTree.Find<LookPreview>()!;
        game.Until(() => !preview.Node.GetBelow<Spinner>()!.Node.IsOn, "the look");
        preview.Node.FindBelow("Calm")!.IsOn.ShouldBeTrue();
    }
}
