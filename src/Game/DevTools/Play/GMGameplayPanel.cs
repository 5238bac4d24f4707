/*
 * Lets a tester change speed, hit boxes and helpers while a song runs. Created hangs Setup into
 * GMGameplay.Panel, and Setup keeps the engine it is given and passes the chosen size and height
 * on to GMTool. Later changes go from Draw through Tune to that same engine. Destroyed takes the
 * hook away again.
 */
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Tunes the song that plays, in a small window over it. Its settings reach a song when it is set up, as long as the window is open.</summary>
public sealed class GMGameplayPanel : MonoSingleton<GMGameplayPanel>
{
    private const int Order = 880;
    /// <summary>
    /// The closed height is for the one row of buttons that Draw still shows then.
    /// </summary>
    private const float Fastest = 5, Largest = 3, Highest = 5, OpenHeight = 840, ClosedHeight = 132;

    private Box window = null!;
    /// <summary>
    /// It may be destroyed while this still points to it, so each use checks IsDestroyed first.
    /// </summary>
    private GamePlayCore? gamePlayCore;
    private float size = 1, offset;
    private bool isOpen = true;

    /// <summary>
    /// Switches the parent, the root made in Created, so that the canvas goes together with the
    /// window.
    /// </summary>
    public void Show(bool isShown) => window.Node.Parent!.IsOn = isShown;

    protected override void Created()
    {
        var root = new Node("Gameplay", Node) { IsOn = false };
        root.Add<Canvas>(static canvas => canvas.Order = Order);
        window = root.AddBox("Window").FillTop(OpenHeight);
        window.AddPlain(Palette.NightBlue.WithAlpha(0.85f)).IsTarget = true;
        window.AddBox("Tools").Fill(Space.InCard, 12, Space.InCard, 20).With<Gui>(gui => gui.Panel = Draw);
        GMGameplay.Panel = Setup;
    }

    protected override void Destroyed() => GMGameplay.Panel = null;

    private void Setup(GamePlayCore engine)
    {
        // With the window closed, the song is neither remembered nor tuned.
        if (!window.IsLive) return;
        gamePlayCore = engine;
        (GMTool.yOffset, GMTool.additionSize) = (offset, size);
    }

    private void Draw(Gui gui)
    {
        gui.Columns(2);
        if (gui.Button(isOpen ? "Hide" : "Show"))
        {
            isOpen = !isOpen;
            window.FillTop(isOpen ? OpenHeight : ClosedHeight);
        }
        if (gui.Button("Close")) Show(false);
        if (!isOpen) return;
        if (gamePlayCore is { IsDestroyed: false } song) gui.Toggle("Autoplay", ref song.isAutoplay);
        else gui.Text("No song was set up yet.");
        gui.Toggle("Debug lines", ref GMTool.isShowDebugLine);
        gui.Toggle("Touch assistant", ref GMTool.useTouchAssistant);
        var counts = GMTouchCount.IsShown;
        if (gui.Toggle("Count touches", ref counts)) GMTouchCount.Show(counts);
        gui.Columns(1);
        // A property cannot be passed by reference, so a copy goes to the slider and comes back
        // only after a change. At 0 the game's time stands still.
        var speed = Time.Scale;
        if (gui.Slider("Speed", ref speed, 0, Fastest)) Time.Scale = speed;
        if (gui.Slider("Size of hit boxes", ref size, 0.1f, Largest)) Tune();
        if (gui.Slider("Height of hit boxes", ref offset, -Highest, Highest)) Tune();
        gui.Columns(2);
        if (gui.Button("Reset"))
        {
            (Time.Scale, size, offset) = (1, 1, 0);
            Tune();
        }
        // Lit while the flag is set. This button can only set it, not take it back.
        if (gui.Button("Tutorial done at the next song", GMGameplay.SkipTutorialReviveCheck)) GMGameplay.SkipTutorialReviveCheck = true;
    }

    private void Tune()
    {
        // Without a living song the values just stay in the fields, and Setup hands them to the
        // next one.
        if (gamePlayCore is not { IsDestroyed: false } song) return;
        (GMTool.additionSize, GMTool.yOffset) = (size, offset);
        song.CalculateHitBox();
    }
}
