using Stage.Frame;

namespace Stage.Drawing;

/// <summary>
/// The virtual phone's screen: 1080 x 1920 pixels, y upwards. All views draw on it once a frame, the lowest depth first.
/// Without a display, on a server or in a test of rules, nothing is drawn and everything else works.
/// </summary>
public static class Screen
{
    private static readonly List<IView> views = [];
    private static readonly Action<Painter> drawViews = DrawViews;
    private static double resizedAt;
    private static bool isWarm;

    public const int Width = Letterbox.PhoneWidth;
    public const int Height = Letterbox.PhoneHeight;

    /// <summary>The part that no notch and no rounded corner covers: in a window, all of it.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    public static Display? Display { get; private set; }

    /// <summary>How finely art is drawn: 1 is as fine as the display shows it.</summary>
    public static float Detail { get; set; } = 1;

    /// <summary>Raised when the game wants a window of another size, in pixels.</summary>
    public static event Action<int, int>? SizeWanted;

    public static void AskForSize(int width, int height) => SizeWanted?.Invoke(width, height);

    /// <summary>Shows the game on <paramref name="display"/> from the next frame on. The caller swaps buffers and disposes of it.</summary>
    public static void Open(Display display)
    {
        Close();
        Display = display;
        Art.Density = display.Letterbox.Scale;
        isWarm = !display.IsOpenGl;
        Loop.Draw.Add(Draw);
    }

    public static void Close()
    {
        Loop.Draw.Remove(Draw);
        Display = null;
        Art.Density = 1;
        Art.ForgetSizes();
    }

    /// <summary>Call it when the window has another size in pixels.</summary>
    public static void Resize(int width, int height)
    {
        if (Display == null) return;
        Display.Resize(width, height);
        resizedAt = Time.RealNow;
    }

    public static void Add(IView view) => views.Add(view);

    public static void Remove(IView view) => views.Remove(view);

    /// <summary>A copy of the last frame, in the display's own pixels; null without a display.</summary>
    public static Picture? Capture() => Display?.Capture();

    private static void Draw()
    {
        if (Display == null) return;
        // Art is drawn anew for another density, so that waits until the player lets go of the window's edge.
        if (Time.RealNow - resizedAt > 0.3) Art.Density = Display.Letterbox.Scale * Detail;
        Art.TakeRedrawn();
        Art.UploadSome();
        if (!Display.IsSeen || Display.IsHurried)
        {
            Display.Skip();
            return;
        }

        // Few views that seldom change places: this ordering costs next to nothing and keeps equal depths as they came.
        for (var i = 1; i < views.Count; i++)
        {
            var view = views[i];
            var to = i;
            for (; to > 0 && views[to - 1].Depth > view.Depth; to--) views[to] = views[to - 1];
            views[to] = view;
        }

        Display.Draw(drawViews);
        if (Display.HasDrawn) Loop.Stir();

        // After the first frame, so that the window is not kept black, and a little with each.
        if (!isWarm) isWarm = !Warmup.DrawNextEffect();
    }

    private static void DrawViews(Painter painter)
    {
        for (var i = 0; i < views.Count; i++)
        {
            var depth = painter.PushCount;
            try
            {
                views[i].Draw(painter);
            }
            catch (Exception exception)
            {
                Fault.Report(views[i], exception);
            }
            painter.PopTo(depth);
        }
    }
}
