using Game.App;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Lets the keyboard do in a list of rows what a finger does: up and down choose a row, Enter taps it.</summary>
public sealed class ListKeys : Component
{
    private const float Margin = 120;

    private readonly ChosenRing ring = new();
    private int chosen = -1;

    private RecyclingList list => field ??= Node.Get<RecyclingList>()!;

    /// <summary>Off while the list lies under something else.</summary>
    public Func<bool>? IsHeard { get; set; }

    /// <summary>The row that Enter taps; -1 for none.</summary>
    public int Chosen
    {
        get => chosen;
        set
        {
            chosen = Math.Clamp(value, -1, list.Count - 1);
            Follow();
        }
    }

    /// <summary>True when the key was for the list.</summary>
    public bool Take(in KeyEvent happened)
    {
        if (happened.Phase is not (KeyPhase.Down or KeyPhase.Repeat) || list.Count == 0) return false;
        switch (happened.Key)
        {
            case Key.Down: Choose(chosen < 0 ? Math.Max(0, list.Seen.First) : chosen + list.Columns); return true;
            case Key.Up when chosen >= 0: Choose(chosen - list.Columns); return true;
            case Key.Left when chosen > 0 && list.Columns > 1: Choose(chosen - 1); return true;
            case Key.Right when chosen >= 0 && list.Columns > 1: Choose(chosen + 1); return true;
            case Key.PageDown: Choose(Math.Max(chosen, 0) + Page); return true;
            case Key.PageUp: Choose(chosen - Page); return true;
            case Key.Enter or Key.KeypadEnter when chosen >= 0 && happened.Phase == KeyPhase.Down:
                Tap();
                return true;
            default: return false;
        }
    }

    protected override void Enabled()
    {
        Keyboard.Add(Hear);
        list.SeenChanged += Follow;
    }

    protected override void Disabled()
    {
        Keyboard.Remove(Hear);
        list.SeenChanged -= Follow;
        Chosen = -1;
    }

    private int Page => Math.Max(1, list.Seen.Last - list.Seen.First - 1);

    private bool Hear(KeyEvent happened) =>
        IsHeard?.Invoke() != false && !SV_Root.IsCovering() && Take(happened);

    private void Choose(int index)
    {
        Chosen = Math.Max(0, index);
        // A little of the next row stays in sight, so that one sees that it goes on.
        if (list.NodeOf(chosen) is { } row) list.Scroll.Show(row.Box(), Margin);
        else list.JumpTo(chosen, Margin);
        Follow();
    }

    private void Tap()
    {
        if (list.NodeOf(chosen) is not { } row) return;
        (row.Get<Button>() ?? row.GetBelow<Button>())?.Tap();
    }

    private void Follow() => ring.Show(chosen >= 0 ? list.NodeOf(chosen) : null);
}
