using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// What tells the player during the song how it goes: score, stars, precision, friends.
public static partial class GamePlayScene
{
    private static void BuildHud(Node root, GamePlaySceneController scene)
    {
        var canvas = new Node("Hud", root).Add<Canvas>();
        canvas.Order = HudOrder;
        scene.friendCtrl = new Node("Friends", root).Add<ProgessFriendPointInTile>();
    }
}
