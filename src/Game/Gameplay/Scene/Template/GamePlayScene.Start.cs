using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// What is offered before the song starts: boosters, the song's title, tutorials.
public static partial class GamePlayScene
{
    private static void BuildStart(Node root, GamePlaySceneController scene)
    {
        var canvas = new Node("Start", root).Add<Canvas>();
        canvas.Order = StartOrder;
        scene.uiBoost = canvas.Node.AddBox("Boosters").Fill().With<UIBoost>();
        scene.musicTut = canvas.Node.AddBox("SpecialTiles").Fill().With<MusicalizationTut>();
        scene.tutImprov = canvas.Node.AddBox("FirstGame").Fill().With<TutorialImprov>();
    }
}
