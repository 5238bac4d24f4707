/*
 * Builds the lobby's scene: the controller first, then the handler, which lays out the page. The
 * page's back button calls the controller's OnKeyBack, so it passes the same checks as the back
 * key.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

public sealed partial class LobbySceneController
{
    [SceneTemplate(nameof(Scenes.Lobby))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<LobbySceneController>(scene, static it => it.IsCache = false);
        var screen = root.Get<LobbySceneController>()!;
        root.Add<LobbySceneHandler>(handler =>
        {
            screen.handler = handler;
            handler.Lay(Page.Build(root, "Battle.Quick", screen.OnKeyBack, "aurora"));
        });
    }
}
