using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Lets the arrows walk over the cards of a page as the eye does, from shelf to shelf and along them. Enter taps the chosen one.</summary>
public sealed class PageKeys : Component
{
    /// <summary>So much around the chosen card comes into sight with it: the heading above, and a little of the next card.</summary>
    private const float Margin = 120;

    private readonly ChosenRing ring = new();
    private Button? chosen;

    /// <summary>Off while the page lies under something else.</summary>
    public Func<bool>? IsHeard { get; set; }

    protected override void Enabled()
    {
        Keyboard.Add(Take);
        PointerHub.Pressing += Forget;
    }

    protected override void Disabled()
    {
        Keyboard.Remove(Take);
        PointerHub.Pressing -= Forget;
        Choose(null);
    }

    private bool Take(KeyEvent happened)
    {
        if (happened.Phase is not (KeyPhase.Down or KeyPhase.Repeat) || TextField.Focused != null || IsHeard?.Invoke() == false) return false;
        switch (happened.Key)
        {
            case Key.Up: return Go(new Vector2(0, 1));
            case Key.Down: return Go(new Vector2(0, -1));
            case Key.Left: return Go(new Vector2(-1, 0));
            case Key.Right: return Go(new Vector2(1, 0));
            case Key.Enter or Key.KeypadEnter when happened.Phase == KeyPhase.Down && IsInPlace(chosen):
                chosen!.Tap();
                return true;
            default: return false;
        }
    }

    private void Forget(Pointer pointer) => Choose(null);

    private static bool IsInPlace(Button? card) => card is { IsDestroyed: false, Node.IsVisible: true, CanBePressed: true };

    private bool Go(Vector2 way)
    {
        // What lies within a card is part of it.
        var cards = Node.GetAllBelow<Button>(hidden: false).FindAll(static card => card.CanBePressed && card.Node.Parent?.GetAbove<Button>() == null);
        if (cards.Count == 0) return false;
        var area = this.Box().Area;
        var next = IsInPlace(chosen)
            ? cards.Where(card => card != chosen).MinBy(card => Effort(card, way))
            : cards.Where(card => PlaceOf(card).Center.Y < area.Top).MinBy(card => Vector2.Distance(PlaceOf(card).Center, new Vector2(area.Left, area.Top)));
        if (next != null && (!IsInPlace(chosen) || Effort(next, way) < float.MaxValue)) Choose(next);
        return true;
    }

    /// <summary>How far the eye has to go from the chosen card to that one. To the side it stays on the shelf.</summary>
    private float Effort(Button card, Vector2 way)
    {
        var (from, to) = (PlaceOf(chosen!), PlaceOf(card));
        var path = to.Center - from.Center;
        var (ahead, aside) = (Vector2.Dot(path, way), MathF.Abs(path.X * way.Y) + MathF.Abs(path.Y * way.X));
        var isOnShelf = way.Y != 0 || aside < Math.Max(from.Height, to.Height) / 2;
        return ahead > 1 && isOnShelf ? ahead + 2 * aside : float.MaxValue;
    }

    /// <summary>Where it lies on the page, above and to the right counting up.</summary>
    private Rect PlaceOf(Button card)
    {
        var area = card.Box.Area.Through(card.Node.WorldMatrix);
        return Rect.Between(Node.ToLocal(area.Min), Node.ToLocal(area.Max));
    }

    private void Choose(Button? card)
    {
        chosen = card;
        // Of a cover with words below, the cover.
        ring.Show(card?.Node.Find("Frame") ?? card?.Node, beyond: 0);
        for (var view = card?.Node.GetAbove<ScrollView>(); view != null; view = view.Node.Parent?.GetAbove<ScrollView>()) view.Show(card!.Box, Margin);
    }
}
