/*
 * Shows an overlay in the lower left corner that Toggle adds to the kept scene or destroys when
 * one is found there. Created builds the plate and the lines that stay the same, and Update then
 * measures frames and rewrites the label. The same measurements go into three watch variables,
 * which Destroyed takes out of the console again.
 */
using System.Globalization;
using System.Text;
using Game.Config;
using Game.Kit;
using Game.Services;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Writes over the game how fast frames come, what memory is in use, and which installation this is.</summary>
public sealed class MemoryControll : Component
{
    private const int Order = 870;
    private const long Megabyte = 1 << 20;
    private const double RefreshSeconds = 0.5;

    private readonly StringBuilder tx = new(200);
    private readonly WatchFloat frames = new("FPS");
    private readonly WatchInt megabytes = new("Megabytes");
    private readonly WatchBool autoplay = new("Autoplay");
    private Label lbShow = null!;
    private string about = "";
    private float deltaTime;
    private double shownAt;

    /// <summary>Shows it, or takes it away.</summary>
    public static void Toggle()
    {
        if (SceneTree.Find<MemoryControll>() is { } shown) shown.Node.Destroy();
        else SceneTree.KeptScene.Add(nameof(MemoryControll)).Add<MemoryControll>();
    }

    protected override void Created()
    {
        Add<Canvas>().Order = Order;
        var plate = Node.AddBox("Plate").Place(Anchor.BottomLeft, 0, 0, 860, 360);
        plate.AddPlain(Palette.Night.WithAlpha(0.9f));
        lbShow = plate.AddBox("Text").Fill(20, 12, 20, 12).AddLabel("", TypeScale.Small with { Rich = false }, Palette.Mint);
        lbShow.IsTarget = false;
        // Put together once, so a device id that changes later is not followed. Without a passport
        // service the id is left blank.
        about = $"App: Chordara {GameConsts.VERSION}\nDevice: {ZelSDK.GetService<IZelPassport>()?.ZEL_DEVICE_ID}\nConfig: {NameIn(GameSettingInitial.configKQURL)}, version: {NameIn(GameSettingInitial.gameVersionKQURL)}";
    }

    protected override void Destroyed()
    {
        // The console is asked by name, so the names given to the fields above decide which
        // entries go.
        foreach (var watched in (WatchVar[])[frames, megabytes, autoplay]) ConsoleWindow.UnRegisterWatchVar(watched.Name);
    }

    private static string NameIn(string url) => url.Length > 0 ? Path.GetFileName(url) : "as shipped";

    protected override void Update()
    {
        // Moves a tenth of the way to the newest frame time, so one slow frame does not make the
        // number jump. At a steady 0.02 s, a single frame of 0.12 s gives 0.03, and 50 FPS drops
        // to 33.
        deltaTime += (Time.RealDelta - deltaTime) * 0.1f;
        // Stands below the smoothing so that each frame is counted, though the text is rebuilt
        // only about twice a second.
        if (Time.RealNow - shownAt < RefreshSeconds) return;
        shownAt = Time.RealNow;
        // The first number is current, the second dates from the last collection. Their difference
        // can therefore be negative, which the text below cuts off at zero.
        var (used, reserved) = (GC.GetTotalMemory(false), GC.GetGCMemoryInfo().TotalCommittedBytes);
        (frames.Value, megabytes.Value, autoplay.Value) = (1 / deltaTime, (int)(used / Megabyte), GameConsts.isPlayAuto);
        tx.Clear().Append(CultureInfo.InvariantCulture, $"FPS: {1 / deltaTime:0.0}\n")
            .Append($"TotalAllocatedMemory : {used / Megabyte}mb\nTotalReservedMemory : {reserved / Megabyte}mb\nTotalUnusedReservedMemory : {Math.Max(0, reserved - used) / Megabyte}mb\n")
            .Append(about);
        lbShow.Text = tx.ToString();
    }
}
