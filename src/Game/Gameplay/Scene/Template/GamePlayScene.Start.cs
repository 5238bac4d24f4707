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
        SongTitleManager.Build(canvas.Node.AddBox("SongTitle").Fill(), scene.coreGamePlay);
        scene.uiBoost = UIBoost.Build(canvas.Node.AddBox("Boosters").Fill());
        scene.musicTut = MusicalizationTut.Build(canvas.Node.AddBox("SpecialTiles").Fill(), root);
        scene.tutImprov = TutorialImprov.Build(canvas.Node.AddBox("FirstGame").Fill(), root, scene.musicTut);
        root.Add<BoosterClock>();
    }
}
