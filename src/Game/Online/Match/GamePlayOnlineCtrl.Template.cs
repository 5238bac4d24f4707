/*
 * Builds the scene of an online match in code and fills the fields that the rest of the controller
 * works with. Build makes the lanes first, then the match and its pages, and last the loading
 * page. The order matters, for the match manager is handed the engine that BuildField has found.
 * Each page gets a canvas of its own through Layer, so its order number decides what covers what:
 * the waiting page lies over the loading sky, and the result over everything else here.
 */
using System.Numerics;
using Game.App;
using Game.Charts;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

public sealed partial class GamePlayOnlineCtrl
{
    // The canvases, from back to front.
    private const int PlacesOrder = 20, LoadingOrder = 30, WaitingOrder = 40, ResultOrder = 50;

    /// <summary>The players stand where a lone player sees the stars, which move down.</summary>
    private const float StarsAt = 6.2f, ScoreAt = 7.2f;

    /// <summary>
    /// Works on an empty scene node: the controller is put on the root first, and the three steps
    /// then fill its fields through that one instance. BuildMatch reads coreGamePlay, so it cannot
    /// run before BuildField.
    /// </summary>
    [SceneTemplate(nameof(Scenes.GamePlayOnline))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<GamePlayOnlineCtrl>(scene, static it => it.IsCache = false);
        var controller = root.Get<GamePlayOnlineCtrl>()!;
        controller.BuildField(root);
        controller.BuildMatch(root);
        controller.BuildLoading(root);
    }

    private void BuildField(Node root)
    {
        var field = GamePlayScene.BuildLanes(root);
        coreGamePlay = field.Get<GamePlayCore>()!;
        // There are no shields in a battle, and nobody leaves it in the middle.
        if (coreGamePlay.shield is { } shield) shield.Node.IsOn = false;
        starManager = field.Get<StarCrownManager>()!;
        _Cosmetic = new Node("Cosmetics", root).Add<CosmeticController>();
        GamePlayScene.BuildHud(coreGamePlay, StarsAt, ScoreAt);
    }

    /// <summary>
    /// Wires the match manager to the engine and to its pages. The result is given the same
    /// Standing object that the manager updates, not a snapshot, so it sees every later change, and
    /// it gets CloseConnection as a delegate to end the connection itself.
    /// </summary>
    private void BuildMatch(Node root)
    {
        var places = Layer(root, "Places", PlacesOrder);
        var waiting = Layer(root, "Waiting", WaitingOrder);
        var result = Layer(root, "ResultLayer", ResultOrder);
        // The node is off while the manager is added and comes on only as the last step. Its
        // Enabled subscribes to messages and takes the room, and that must not happen while its
        // fields are still null.
        var match = new Node("Match", root) { IsOn = false };
        olnManager = match.Add<OnlineHandleManager>();
        (olnManager.engine, olnManager.ingameCtrl) = (coreGamePlay, PlayerInGameController.Build(places));
        olnManager.winEffect = BuildWin(places);
        BuildWatching(places);
        olnManager.waittingPlayerCtrl = WaittingPanelControll.Build(waiting);
        olnManager.countdown = Templates.Create(nameof(CountDownController), waiting.Node).Get<CountDownController>()!;
        olnManager.result = ResultOnlineControllerSyncOp3.Build(result);
        (olnManager.result.Standing, olnManager.result.CloseConnection) = (olnManager.Standing, olnManager.CloseConnection);
        match.IsOn = true;
    }

    /// <summary>A page over the lanes, on a canvas of its own.</summary>
    internal static Box Layer(Node root, string name, int order)
    {
        // A higher order lies nearer to the player. The order belongs to the canvas and not to the
        // sequence of calls, so the pages may be built in any sequence.
        var canvas = new Node(name, root).Add<Canvas>();
        canvas.Order = order;
        return canvas.Node.AddBox("Page").Fill();
    }

    /// <summary>Who is out watches the others, and may cheer.</summary>
    private void BuildWatching(Box page)
    {
        var plate = page.AddBox("Watching").PlaceMiddle(Anchor.Top, 0, -470, 760, 76);
        plate.AddArt("ui/chip");
        banner = plate.AddBox("Text").Fill(32, 0, 32, 0).AddLine("", TypeScale.Text.Centred());
        fakeLoadingObj = plate.Node;

        // This lambda looks up olnManager when it is pressed, but the method group for the cheer
        // button below binds to it at once. The manager must therefore exist before this method
        // runs.
        var back = page.AddPart<ActionButton>("Back").Show("Battle.Places", sign: "list").OnClick(() => olnManager.ShowResult(true)).Wide(420);
        back.At(Anchor.Bottom, 60, 110);
        var cheer = page.AddBox("Cheer").PlaceMiddle(Anchor.Bottom, -250, 110, 112, 112);
        cheer.AddRoundButton("emotes/smile", olnManager.ShowEmoticon);
        var choices = page.AddBox("Emotes").PlaceMiddle(Anchor.Bottom, 0, 270, 640, 160);
        choices.AddArt("ui/panel").IsTarget = true;
        foreach (var type in Enum.GetValues<EmotionType>())
        {
            // Spreads the faces evenly about the middle, 148 apart: the values 0 to 3 land at
            // -222, -74, 74 and 222. With 112 for each face, four of them fit the panel of 640; a
            // fifth value would upset both the centring and the fit.
            var face = choices.AddBox(type.ToString()).PlaceMiddle(Anchor.Middle, ((int)type - 1.5f) * 148, 0, 112, 112);
            face.AddArt(EmotionGFXComponent.ArtOf(type));
            face.Tappable(() => olnManager.SendEmoticon((int)type));
        }
        (olnManager.backBtn, olnManager.emoticonBtn, olnManager.emoChoices) = (back.Node, cheer.Node, choices.Node);
        // All of it waits for its moment: ShowResult brings the two buttons, ShowEmoticon the
        // choices, and OnFakeLoading the plate with the name.
        fakeLoadingObj.IsOn = back.Node.IsOn = cheer.Node.IsOn = choices.Node.IsOn = false;
    }

    internal static Node BuildWin(Box page)
    {
        var win = page.AddBox("Win").Fill();
        win.With<WinEffect>(static effect => effect.Lay());
        win.Node.IsOn = false;
        return win.Node;
    }

    /// <summary>
    /// Two groups lie inside each other here. canvasGroup holds the whole page with its sky, while
    /// loadingWords holds only what is added after page has been pointed at the inner box. A new
    /// text or button belongs below that line if it is to vanish before the sky does.
    /// </summary>
    private void BuildLoading(Node root)
    {
        var page = Layer(root, "Loading", LoadingOrder);
        levelLoader = new Node("Loader", root).Add<LevelLoader2>();
        canvasGroup = page.With<Group>();
        page.AddBox("Sky").Fill().AddSky("aurora");
        // Gone before the countdown comes through the sky.
        page = page.AddBox("Told").Fill();
        loadingWords = page.With<Group>();
        var frame = page.AddBox("CoverPlace").PlaceMiddle(Anchor.Middle, 0, 560, 320, 320);
        frame.AddBox("Shadow").Fill(-40, -56, -40, -24).AddArt("ui/shadow");
        cover = frame.AddBox("Cover").Fill().AddCover(null);
        songName = page.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 332, 960, 84).AddLine("", TypeScale.Headline.Centred() with { Size = 60 });
        authorName = page.AddBox("Artist").PlaceMiddle(Anchor.Middle, 0, 264, 900, 50).AddLine("", TypeScale.Text.Centred(), Palette.QuietText);
        progress = page.AddPart<Progress>().Wide(640).At(Anchor.Middle, 0, -540);
        textPercent = page.AddBox("Percent").PlaceMiddle(Anchor.Middle, 0, -600, 300, 56).AddLabel("0%", TypeScale.Text.Centred().Bold().Number());
        textLoading = page.AddBox("Status").PlaceMiddle(Anchor.Middle, 0, -668, 860, 100).AddLabel("", TypeScale.Small.Centred(), Palette.QuietText);
        var buttons = page.AddBox("Buttons").PlaceMiddle(Anchor.Middle, 0, -800, 900, 112);
        var home = buttons.AddPart<ActionButton>("Home").Show("Loading.Home").OnClick(OnClick_Home);
        var retry = buttons.AddPart<ActionButton>("Retry").Show("Loading.Retry", ButtonLook.Primary).OnClick(OnClick_Retry);
        // Two buttons of 430 and a gap of 32 make 892, which just fits the box of 900.
        buttons.Row(Anchor.Middle, 0, new Vector2(430, ActionButton.Height), 32, home.Box, retry.Box);
        panelButtons = buttons.Node;
    }
}
