using System.Globalization;
using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Services;

/// <summary>Shows the frame rate over everything: the number, its last groups of frames as an area, and a red flash when it falls.</summary>
/// <remarks>It comes with the continuous measurement, which the kit's settings switch on ("enableRealtimeFPS").</remarks>
public sealed class ZelFPSVisualizer : Graphic
{
    private const int RESOLUTION = 64;
    private const int FramesBetweenTexts = 60;
    private const float lowerFPSBoundary = 15, upperFPSBoundary = 60;
    private const float badFPS = 30, acceptableFPS = 45, goodFPS = 55;
    private const float flashingSpeed = 10, flashAlpha = 0.5f, LineWidth = 2;
    private const int Order = 2000;

    private static readonly Tint red = Tint.FromRgb(0xFF0000), orange = Tint.FromRgb(0xFFA600), yellow = Tint.FromRgb(0xFFEB04), green = Tint.FromRgb(0x00FF00);

    private readonly float[] rates = new float[RESOLUTION];
    private readonly Vector2[] points = new Vector2[2 * RESOLUTION];
    private readonly uint[] colours = new uint[2 * RESOLUTION];
    private readonly ushort[] corners = new ushort[6 * (RESOLUTION - 1)];

    /// <summary>The rate in tenths, as it was written before.</summary>
    private readonly Dictionary<int, string> texts = [];

    private FrameRecorder recorder = null!;
    private Label currentFPS = null!;
    private Image flash = null!;
    private int vCount, framesUntilText;

    /// <summary>Lays it over the screen, once.</summary>
    internal static void Show()
    {
        if (SceneTree.Find<ZelFPSVisualizer>() != null) return;
        var canvas = SceneTree.KeptScene.Add("FrameRate").Add<Canvas>(static it => it.Order = Order).Node;
        var flash = canvas.AddBox("Flash").Fill().With<Image>(static it => (it.Colour, it.IsTarget) = (red.WithAlpha(0), false));
        var graph = canvas.AddBox("Graph").PlaceMiddle(Anchor.BottomLeft, 180, 70, 320, 100);
        var text = graph.AddBox("Text").PlaceMiddle(Anchor.TopLeft, 60, 26, 120, 44).With<Label>(static it => it.IsTarget = false);
        graph.With<ZelFPSVisualizer>(it => (it.flash, it.currentFPS) = (flash, text));
    }

    /// <summary>The rate has fallen.</summary>
    public void OnFrameDrop() => flash.Colour = red.WithAlpha(flashAlpha);

    protected override void Created()
    {
        recorder = new FrameRecorder(ZelGDK.Config?.fpsConfig ?? new FPSConfig());
        for (var i = 0; i < RESOLUTION - 1; i++)
        {
            var corner = 2 * i;
            ReadOnlySpan<int> joined = [corner, corner + 1, corner + 2, corner + 2, corner + 1, corner + 3];
            for (var j = 0; j < joined.Length; j++) corners[6 * i + j] = (ushort)joined[j];
        }
        ZelGDK.FPS.OnFrameDrop += OnFrameDrop;
    }

    protected override void Destroyed() => ZelGDK.FPS.OnFrameDrop -= OnFrameDrop;

    protected override void Update()
    {
        if (flash.Alpha > 0) flash.Alpha = Math.Max(0, flash.Alpha - flashingSpeed * Time.Delta);
        if (Time.RealDelta <= 0) return;
        if (framesUntilText-- <= 0)
        {
            framesUntilText = FramesBetweenTexts;
            currentFPS.Text = TextOf(1 / Time.RealDelta);
        }
        if (recorder.UpdateFrame(Time.RealDelta)) rates[vCount++ % RESOLUTION] = recorder.lastFPS;
    }

    protected override void Draw(Painter painter, in Rect area)
    {
        var count = Math.Min(vCount, RESOLUTION);
        var step = area.Width / (RESOLUTION - 1);
        for (var i = 0; i < count; i++)
        {
            var rate = rates[(vCount - count + i) % RESOLUTION];
            var (x, colour) = (area.Left + step * (RESOLUTION - count + i), ColourOf(rate));
            (points[2 * i], points[2 * i + 1]) = (new Vector2(x, area.Bottom), new Vector2(x, area.Bottom + HeightOf(rate) * area.Height));
            (colours[2 * i], colours[2 * i + 1]) = (colour.WithAlpha(0).Packed, colour.Packed);
        }
        if (count > 1) painter.Triangles(null, points.AsSpan(0, 2 * count), [], colours.AsSpan(0, 2 * count), corners.AsSpan(0, 6 * (count - 1)), Tint.White);
        foreach (var (rate, colour) in (ReadOnlySpan<(float, Tint)>)[(goodFPS, yellow), (acceptableFPS, orange), (badFPS, red)])
            painter.Box(new Rect(area.Left, area.Bottom + HeightOf(rate) * area.Height - LineWidth / 2, area.Width, LineWidth), colour);
    }

    internal static float HeightOf(float rate) => Math.Clamp((rate - lowerFPSBoundary) / (upperFPSBoundary - lowerFPSBoundary), 0, 1);

    private static Tint ColourOf(float rate) => rate <= badFPS ? red : rate <= acceptableFPS ? orange : rate <= goodFPS ? yellow : green;

    private string TextOf(float rate)
    {
        var tenths = (int)MathF.Round(rate * 10);
        return texts.TryGetValue(tenths, out var known) ? known : texts[tenths] = (tenths / 10f).ToString("F1", CultureInfo.InvariantCulture);
    }
}
