using Game.Cosmetics;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The lanes and the engine that plays on them.
public static partial class GamePlayScene
{
    /// <summary>The lanes with what presses them, and with the hands that show where the song goes on.</summary>
    internal static Node BuildLanes(Node root)
    {
        var field = Templates.Create(PlayField.Name, root);
        field.Add<LaneKeys>();
        EffectTouchStart.Build(field, field.Get<GamePlayCore>()!);
        return field;
    }

    private static void BuildField(Node root, GamePlaySceneController scene)
    {
        var field = BuildLanes(root);
        scene.coreGamePlay = field.Get<GamePlayCore>()!;
        scene.cam = scene.coreGamePlay.cam;
        scene.starManager = field.Get<StarCrownManager>();
        scene._Cosmetic = new Node("Cosmetics", root).Add<CosmeticController>();
        scene.themeShop = ThemeShop.Build(root, StartOrder, scene._Cosmetic, scene.coreGamePlay);
        scene.trialCtrl = TrialThemesCtrl.Build(root, ReviveOrder, scene.coreGamePlay);
    }
}
