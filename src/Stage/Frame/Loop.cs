using Stage.Nodes;
using Stage.Routines;
using Stage.Sound;
using Stage.Tweens;

namespace Stage.Frame;

/// <summary>Runs a frame, always in the same order.</summary>
/// <remarks>
/// Input → work handed over from other threads → component updates (message bus and delayed calls first, see
/// <see cref="UpdateOrderAttribute"/>) → routines and tweens → late updates → layout → drawing → end-of-frame waits →
/// scene changes and removals.
/// </remarks>
public static class Loop
{
    private const double RestsAfter = 0.3;

    private static readonly Hook end = new();
    private static double stirredAt, hurriedUntil;

    /// <summary>Input that came since the last frame is given out here.</summary>
    public static Hook Input { get; } = new();

    /// <summary>Interface canvases place their rectangles here.</summary>
    public static Hook Layout { get; } = new();

    /// <summary>Cameras and canvases draw here.</summary>
    public static Hook Draw { get; } = new();

    /// <summary>Everything of this frame is done, nothing removed yet.</summary>
    public static Hook EndOfFrame { get; } = new();

    /// <summary>Nothing has moved for a moment and nothing is about to: frames may come slowly until someone does something.</summary>
    public static bool IsAtRest => Time.RealNow - stirredAt > RestsAfter;

    /// <summary>
    /// Set by screens on which little moves by itself, and softly. While the player does nothing there, half of the frames show
    /// the same.
    /// </summary>
    public static bool IsCalm { get; set; }

    /// <summary>Frames follow each other without a wait, and only some of them are drawn.</summary>
    public static bool IsHurried => Time.RealNow < hurriedUntil;

    /// <summary>Set once the game asked to end; the host closes the window after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Called once from the thread that will run the frames.</summary>
    public static void Begin()
    {
        MainQueue.Claim();
        IsQuitting = false;
    }

    public static void RunFrame(double realSeconds)
    {
        Time.Advance(realSeconds);
        SoundDevice.Current.Update();
        Input.Run();
        MainQueue.Run();
        SceneTree.Updates.Run();
        Routine.RunAll();
        Tween.RunAll();
        SceneTree.Updates.RunLate();
        Layout.Run();
        Draw.Run();
        EndOfFrame.Run();
        Routine.RunEndOfFrame();
        SceneTree.ApplyChanges();
        if (Routine.IsAnyStepping || Tween.IsAnyMoving) Stir();
        end.Run();
    }

    /// <summary>Keeps the frames coming at their full pace: there was input, or the picture changed.</summary>
    public static void Stir() => stirredAt = Time.RealNow;

    /// <summary>For work in small pieces, one a frame, that a player waits for: it need not wait for the monitor too.</summary>
    /// <param name="longest">In seconds, should it hang; 0 ends the hurry.</param>
    public static void Hurry(double longest) => hurriedUntil = Time.RealNow + longest;

    /// <summary>Ends the game after this frame, once every component was told.</summary>
    public static void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        SceneTree.Notify(AppNotice.Quitting);
    }

    /// <summary>Ends the game after this frame and tells nobody, so that nothing is saved any more: for one whose data is deleted.</summary>
    /// <param name="work">Done when the frame is over, for some of it may still be saved.</param>
    public static void QuitUnsaved(Action work)
    {
        IsQuitting = true;
        end.Add(work);
    }

    /// <summary>Forgets everything that ran, so that a test starts on an empty stage.</summary>
    public static void Reset()
    {
        SceneTree.Reset();
        Routine.Reset();
        Tween.Reset();
        MainQueue.Reset();
        Time.Reset();
        SoundDevice.Reset();
        Pointers.Keyboard.Reset();
        Input.Clear();
        Layout.Clear();
        Draw.Clear();
        EndOfFrame.Clear();
        end.Clear();
        IsQuitting = IsCalm = false;
        stirredAt = hurriedUntil = 0;
    }
}
