/*
 * Registers two scenes and builds both through one generic Build, which is told the types of the
 * controller, the game and the field. Build makes the lanes first, then the theme's node and the
 * display under the lanes' camera, and the loading page last. The scene of the previous engine
 * then gets a hand line and boxes, while the oldest one names its own pop-up for going on. The
 * public generic methods let a derived controller use the same scenes.
 */
using System.Numerics;
using Game.App;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Builds the scenes in which the earlier engines play. They look as today's, and differ in their lanes.</summary>
internal static partial class EarlierScenes
{
    public const string Previous = "MainGameSyncOp3", Oldest = "MainGame";

    /// <summary>
    /// There are four lanes, so half of them is two lanes wide, and the middle of the lanes lies at
    /// 0.
    /// </summary>
    private const float HalfLanes = 2 * NoteLook.LaneUnits;

    /// <summary>There are neither slides nor fever nor shields here.</summary>
    private const int HintsThatHold = 2;

    [SceneTemplate(Previous)]
    private static void BuildPrevious(Node scene) => BuildPrevious<MainGameSceneControllerSyncOp3>(scene);

    [SceneTemplate(Oldest)]
    private static void BuildOldest(Node scene) => BuildOldest<MainGameSceneControllerSyncOp3>(scene).continuePopup = ContinuePopUpControllerSyncOp3.Name;

    public static T BuildPrevious<T>(Node scene) where T : MainGameSceneControllerSyncOp3, new()
    {
        var controller = Build<T, IvoryrunGamePlaySyncOp3, InGameUIControllerSyncOp3>(scene);
        // The cast holds because the line above has Build create just this type of field.
        var lanes = (InGameUIControllerSyncOp3)controller.gamelogic.field;
        // Hung under the camera, the line stays at one height on the screen while the notes pass.
        lanes.pointStartLine = lanes.noteCamera.Node.Picture("HandLine", "lanes/perfect-line", LaneOrder.Line + 2);
        lanes.boxController = BuildBoxes(lanes.noteCamera.Node);
        return controller;
    }

    public static T BuildOldest<T>(Node scene) where T : MainGameSceneControllerSyncOp3, new() => Build<T, IvoryrunGamePlay, InGameUIController>(scene);

    private static T Build<T, TGame, TField>(Node scene)
        where T : MainGameSceneControllerSyncOp3, new()
        where TGame : TapDrivenGame, new()
        where TField : TapDrivenField, new()
    {
        var root = SSRoot.Build<T>(scene, static it => it.IsCache = false);
        var controller = root.Get<T>()!;
        var lanes = new Node("Lanes", root);
        var field = lanes.Add<TField>();
        var game = lanes.Add<TGame>();
        (controller.gamelogic, game.field) = (game, field);
        // This has to come before the theme and the display, as it creates the camera whose node
        // both hang under.
        BuildLanes(lanes, field);
        controller.themesParent = new Node("Theme", field.noteCamera.Node);
        BuildHud(field.noteCamera.Node, game, field);
        controller.trial = TrialThemesCtrl.Build(root, GamePlayScene.ReviveOrder, null);
        BuildLoading(root, controller);
        return controller;
    }

    private static void BuildLanes(Node lanes, TapDrivenField field)
    {
        lanes.Add<LaneKeys>();
        new Node("Song", lanes).Add<MixerPlayer>();
        field.audio1 = lanes.Add<ChordaraSoundControlSyncOp3>();
        // Moved left by half the lanes, so an x of 0 among the notes is the left edge of the first
        // lane. The scale lets notes be measured in pixels.
        field.lineRoot = new Node("Notes", lanes) { LocalPosition = new Vector3(-HalfLanes, 0, 0), LocalScale = NoteLook.PixelScale };
        // The node is off, so notes put under it are neither seen nor active until they are moved
        // out.
        field.poolRoot = new Node("Pool", lanes) { IsOn = false };
        var view = new Node("Camera", lanes);
        // Needed before the floor, which takes its size from the camera's half height and so
        // covers a square as high as the view.
        field.noteCamera = view.Add<Camera2D>();
        // It takes every press: the lanes look for the note themselves.
        new Node("Floor", view).Add<BoxCollider>(floor => (floor.Size, floor.Priority) = (new Vector2(2 * field.noteCamera.HalfHeight), 1));
        field.perfectRoot = new Node("PerfectLine", view);
        // Created under lineRoot, since the start note is sized in pixels as the other notes are.
        field.startObj = Templates.Create(nameof(NoteStartSyncOp3), field.lineRoot).Get<NoteStartSyncOp3>()!;
        // One burst for each lane, at the lane's middle: -1.5, -0.5, 0.5 and 1.5 lane widths from
        // the centre.
        field.effectPerfect = [.. Enumerable.Range(0, 4).Select(lane =>
            new Node($"Sparks{lane}", view) { LocalPosition = new Vector3((lane + 0.5f) * NoteLook.LaneUnits - HalfLanes, -4.8f, 0) }.Add<Particles>(HitLights.Scatter))];
        // The particles made here are both the first light to be lent and the pattern for further
        // ones.
        field.noteTouchEffect = new NoteTouchEffectManagement(field.noteCamera, new Node("Touch", view).Add<Particles>(Glow));
    }

    /// <summary>Under the finger that holds a note.</summary>
    private static void Glow(Particles it)
    {
        // The light does not play when shown, because OnTouchDown starts it. Nine particles a
        // second that live half a second make four or five at once, well under the limit of 8, and
        // with no speed they stay under the finger.
        it.Sprite = Art.Sprite("fx/glow");
        (it.Blend, it.Order, it.IsLocal, it.PlaysOnShow) = (Blend.Additive, LaneOrder.Hits, true, false);
        (it.Loops, it.Rate, it.Limit, it.Speed) = (true, 9, 8, 0);
        (it.Lifetime, it.Size, it.Colour) = (0.5f, new Between(1.8f, 2.6f), Palette.Ice);
        // Each particle brightens to half within 0.2 seconds, which is 0.4 of its life, and is
        // gone at the end, so the overlap looks steady.
        it.AlphaOverLife = new((0, 0), (0.4f, 0.5f), (1, 0));
    }

    private static EventBoxInGameController BuildBoxes(Node view) => new Node("Boxes", view).Add<EventBoxInGameController>(boxes =>
    {
        for (var i = 0; i < 3; i++)
            boxes.listAnm.Add(boxes.Node.Picture("Box", "tiles/box-icon", LaneOrder.Hits + 2).Add<BoxAnimation>());
        // At a scale of zero the boxes are there but cannot be seen until something enlarges them.
        foreach (var box in boxes.listAnm) box.Node.LocalScale = Vector2.Zero;

        var count = new Node("Count", boxes.Node) { LocalPosition = new Vector3(-4.2f, 7.4f, 0) };
        var sign = count.Picture("Sign", "tiles/box-icon", LaneOrder.Veil + 4);
        var digit = count.Picture("Digit", "digits/0", LaneOrder.Veil + 4);
        (digit.Node.LocalPosition, digit.Node.LocalScale) = (new Vector3(0.95f, -0.05f, 0), new Vector2(0.6f));
        // The same alpha with which the motion begins and ends, so the count is unseen except
        // while it plays.
        sign.Alpha = digit.Alpha = 0;
        (boxes.text, boxes.sps) = (digit, [.. DigitRow.Digits()]);
        // Sign and digit fade in within 0.2 seconds, stay until 1.6 and are gone at 2.
        boxes.showBoxCollected = count.Add<MotionPlayer>()
            .AddMotion(new Motion("Show").Track((_, alpha) => sign.Alpha = digit.Alpha = alpha, (0, 0), (0.2f, 1), (1.6f, 1), (2, 0)));
    });

    private static void BuildLoading(Node root, MainGameSceneControllerSyncOp3 controller)
    {
        var canvas = new Node("Loading", root).Add<Canvas>();
        canvas.Order = GamePlayScene.LoadingOrder;
        controller.levelLoader = canvas.Node.Add<LevelLoader>();
        var page = canvas.Node.AddBox("Page").Fill();
        // This group holds the whole page with its sky, and the one below only what is told on it,
        // so the words can be faded while the sky still covers the lanes.
        controller.levelLoader.BG = page.Node.Add<Group>();
        // The sky is picked by the text saved in the preferences, before any level is loaded.
        page.AddBox("Sky").Fill().AddSky().ShowSky(Preferences.GetText(GamePlayScene.EventSky));
        var told = page.AddBox("Told").Fill();
        controller.told = told.Node.Add<Group>();
        // The page gets the controller's own loading method and its way home as callbacks, so
        // trying again runs the same path as the first attempt.
        controller.page = GamePlayScene.BuildLoadingPage(told, controller.DownloadAndParseLevel, controller.OnHomeButtonClicked, HintsThatHold);
    }
}
