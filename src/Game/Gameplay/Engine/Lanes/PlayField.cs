using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Builds the lanes: the engine with its camera, line, edges and music, and those who judge and count beside it.</summary>
public static class PlayField
{
    public const string Name = "PlayField";

    /// <summary>The line lies this far up the screen.</summary>
    private const float LineAt = 0.25f;

    [Template(Name)]
    public static void Build(Node node)
    {
        var engine = node.Add<GamePlayCore>();
        var cam = new Node("Camera", node).Add<Camera2D>();
        engine.cam = cam;
        engine.left = new Node("Left", cam.Node);
        engine.right = new Node("Right", cam.Node);
        engine.top = new Node("Top", cam.Node);
        engine.bottom = new Node("Bottom", cam.Node);

        var line = new Vector3(0, cam.HalfHeight * (2 * LineAt - 1), 0);
        engine.syncLine = new Node("SyncLine", cam.Node) { LocalPosition = line };
        engine.perfectLine = new Node("PerfectLine", cam.Node) { LocalPosition = line };
        engine.backCollider = new Node("Floor", cam.Node).Add<BoxCollider>();
        engine.backCollider.Size = new Vector2(2 * cam.HalfHeight, 2 * cam.HalfHeight);

        var marker = new Node("Resume", cam.Node) { IsOn = false };
        engine.noteResume = new Node("Sprite", marker).Add<SpriteRenderer>();
        engine.noteResume.Sprite = Art.Sprite("tiles/start");

        engine.source = new Node("Song", node).Add<AudioSource>();
        var provider = new Node("Tiles", node).Add<TileProvider>();
        provider.gamePlay = engine;
        engine.tileProvider = provider;

        engine.changeSyncLine = node.Add<ChangeSyncLineBaseOnTouch>();
        engine.changeSyncLine.gamePlay = engine;
        engine.changeSyncLine.endPos = engine.syncLine;
        engine.changeSyncLine.endPosUpperBound = new Node("Upper", engine.syncLine);
        engine.changeSyncLine.endPosLowerBound = new Node("Lower", engine.syncLine);
        engine.fever = FeverModeController.Build(node, cam.Node);
        engine.shield = ShieldActivation.Build(cam.Node, engine);
        HitLights.Build(cam.Node);
        DoneLights.Build(node);
        LossLight.Build(node);
        LoseShade.Build(cam.Node);
        StarCrown3DController.Build(cam.Node);
        PerfectControl.Build(cam.Node);
        BonusTileManager.Build(node, cam.Node);
        new Node("BonusTime", node).Add<EndLoopBonusControl>();
        node.Add<NoteHitPrecisionLogic>();
        var score = node.Add<IncreaseScoreInGame>();
        node.Add<StarCrownManager>();
        node.Add<GamePlayLoseLogic>().changeSyncLine = engine.changeSyncLine;
        Templates.Create(nameof(SkipTileEffect), cam.Node).Get<SkipTileEffect>()!.scoreInGame = score;
    }
}
