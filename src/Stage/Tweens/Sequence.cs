using Stage.Frame;

namespace Stage.Tweens;

/// <summary>Tweens, pauses and calls one after another, or side by side. It is itself a tween with all its options.</summary>
/// <remarks>Where it swings, its calls come on the way forth only.</remarks>
public sealed class Sequence : Tween
{
    private readonly List<Item> items = [];
    private float length;
    private double shown = -1;

    private sealed record Item(float Start, Tween? Tween, Action? Call);

    public Sequence(object? target = null) : base(target) => Ease(Tweens.Ease.Linear);

    public override float Length => length;

    /// <summary>Starts when all before it have ended.</summary>
    public Sequence Then(Tween tween) => Insert(length, tween);

    public Sequence Insert(float at, Tween tween)
    {
        if (float.IsInfinity(tween.FullLength))
            throw new ArgumentException("A sequence cannot hold a tween without end.", nameof(tween));
        tween.Adopt();
        items.Add(new Item(at, tween, null));
        length = Math.Max(length, at + tween.FullLength);
        return this;
    }

    public Sequence Interval(float seconds)
    {
        length += seconds;
        return this;
    }

    public Sequence Call(Action call) => CallAt(length, call);

    public Sequence CallAt(float at, Action call)
    {
        items.Add(new Item(at, null, call));
        length = Math.Max(length, at);
        return this;
    }

    /// <summary>A sequence is one movement: it stops as a whole with whatever it moves.</summary>
    internal override bool Moves(object targetOrId)
    {
        if (base.Moves(targetOrId))
            return true;
        foreach (var item in items)
        {
            if (item.Tween?.Moves(targetOrId) == true)
                return true;
        }
        return false;
    }

    protected override void Begin()
    {
    }

    protected override void Apply(float progress)
    {
        var now = (double)progress * length;
        if (IsGoingBack)
        {
            GoBack(now);
            // Back at the start, its calls are due again.
            shown = now > 0 ? now : -1;
            return;
        }
        if (now < shown)
            shown = -1;
        GoForth(now);
        shown = now;
    }

    private void GoForth(double now)
    {
        foreach (var item in items)
        {
            if (item.Call != null)
            {
                if (item.Start > shown && item.Start <= now)
                    Fault.Guard(Target ?? this, item.Call);
            }
            else if (item.Start <= now && item.Start + item.Tween!.FullLength > shown && !item.Tween.HasLostTarget)
            {
                item.Tween.Show(Math.Min(now - item.Start, item.Tween.FullLength));
                if (now - item.Start >= item.Tween.FullLength && !item.Tween.IsOver)
                    item.Tween.End();
            }
        }
    }

    private void GoBack(double now)
    {
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var (start, tween, _) = items[i];
            if (tween is { HasLostTarget: false } && start <= shown && start + tween.FullLength >= now)
                tween.Show(Math.Clamp(now - start, 0, tween.FullLength));
        }
    }
}
