using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Stage.Hosting;

/// <summary>Runs real screens without a window: presses where a finger would and takes pictures.</summary>
public sealed class TouchStage : IDisposable
{
    private readonly TestStage stage = new();
    private readonly Display display;

    /// <param name="scale">Pixels of its pictures in one pixel of the phone.</param>
    public TouchStage(float scale = 0.5f)
    {
        display = Display.InMemory((int)(Screen.Width * scale), (int)(Screen.Height * scale));
        Screen.Open(display);
        Canvas = Canvas.Create(stage.Scene, "Canvas");
    }

    public Scene Scene => stage.Scene;

    /// <summary>An empty canvas over the whole screen.</summary>
    public Canvas Canvas { get; }

    /// <summary>Length of a frame in seconds.</summary>
    public double Step
    {
        get => stage.Step;
        set => stage.Step = value;
    }

    public void Frames(int count = 1) => stage.Frames(count);

    /// <summary>The least that 60 frames leave to the collector, of ten times.</summary>
    public long LeastAllocated() => stage.LeastAllocated();

    public void Seconds(double seconds) => stage.Seconds(seconds);

    /// <inheritdoc cref="TestStage.Until"/>
    public bool Until(Func<bool> condition, double limit = 10) => stage.Until(condition, limit);

    /// <summary>Taps the middle of a node of the interface, found by its name or path. Fails when a finger could not reach it.</summary>
    public void Tap(string nameOrPath) =>
        Tap(SceneTree.FindNode(nameOrPath) ?? throw new KeyNotFoundException($"There is no node \"{nameOrPath}\"."));

    /// <inheritdoc cref="Tap(string)"/>
    public void Tap(Node node)
    {
        if (!node.IsVisible)
            throw new InvalidOperationException($"{node.Path} is hidden.");
        var place = MiddleOf(node);
        var hit = PointerHub.Find(place, out _);
        var reached = hit?.Node;
        while (reached != null && reached != node)
            reached = reached.Parent;
        // A text without a press of its own is tapped through the button it lies on.
        var meant = PointerHub.Above<IPointerClick>(node.Box());
        if (reached == null && (meant == null || PointerHub.Above<IPointerClick>(hit) != meant))
            throw new InvalidOperationException($"A finger on {node.Path} at {place} hits {hit?.Node.Path ?? "nothing"}.");
        Tap(place);
    }

    /// <summary>Taps a point of the phone's screen and lets two frames pass.</summary>
    public void Tap(Vector2 screen)
    {
        Press(screen);
        stage.Frames();
        Release(screen);
        stage.Frames();
    }

    /// <summary>Draws a finger along a line at an even speed.</summary>
    public void Drag(Vector2 from, Vector2 by, double seconds = 0.2, int finger = 0)
    {
        var frames = Math.Max(1, (int)Math.Round(seconds / stage.Step));
        Press(from, finger);
        stage.Frames();
        for (var i = 1; i <= frames; i++)
        {
            Move(from + by * i / frames, finger);
            stage.Frames();
        }
        Release(from + by, finger);
        stage.Frames();
    }

    public void Press(Vector2 screen, int finger = 0) => PointerHub.Press(finger, screen, Stamp);

    public void Move(Vector2 screen, int finger = 0) => PointerHub.Move(finger, screen, Stamp);

    public void Release(Vector2 screen, int finger = 0) => PointerHub.Release(finger, screen, Stamp);

    /// <summary>Writes as the keyboard would, into the field that was tapped.</summary>
    public void Type(string text)
    {
        Keyboard.Take(new KeyEvent(KeyPhase.Text, Key.None, '\0', KeyModifiers.None, text, Stamp));
        stage.Frames();
    }

    /// <summary>Presses a key and lets it go.</summary>
    public void Type(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        var symbol = key is >= Key.A and <= Key.Z ? (char)('a' + (key - Key.A)) : '\0';
        Keyboard.Take(new KeyEvent(KeyPhase.Down, key, symbol, modifiers, "", Stamp));
        Keyboard.Take(new KeyEvent(KeyPhase.Up, key, symbol, modifiers, "", Stamp));
        stage.Frames();
    }

    public static Vector2 MiddleOf(Node node) => node.Box().ToScreen(node.Box().Area.Center);

    /// <summary>The screen as it was drawn last.</summary>
    public Picture Take() => display.Capture();

    /// <summary>Fails when the screen is not the one on record under that name, see <see cref="Shots"/>.</summary>
    public void Check(string name)
    {
        using var picture = Take();
        Shots.Check(name, picture);
    }

    public void Dispose()
    {
        stage.Dispose();
        Screen.Close();
        display.Dispose();
    }

    private static long Stamp => (long)(Time.RealNow * 1e9);
}
