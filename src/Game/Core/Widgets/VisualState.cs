using Stage.Nodes;
using Stage.Tweens;

namespace Game.Core;

/// <summary>
/// Gives a screen element a few named looks and switches between them, at once or in a smooth transition.
/// A template names the states and, for each thing that changes, its value in every state:
/// <code>
/// node.Add&lt;VisualState&gt;(look => look
///     .States("DEFAULT", "SELECTED")
///     .Show(badge, false, true)
///     .Blend(colour => title.Tint = colour, Tint.White, Palette.Accent)
///     .Transition(0.2f));
/// </code>
/// </summary>
public sealed partial class VisualState : Component
{
    private readonly List<Property> properties = [];
    private string[] names = [];
    private float transitionTime;
    private Curve transitionCurve = Curve.Linear;
    private Tween? transition;
    private bool isShown;

    public event Action? OnBeforeChange;

    public event Action? OnAfterChange;

    /// <summary>Told of every change, and of every frame of a transition.</summary>
    public List<IVisualStateListener> listeners { get; } = [];

    public IReadOnlyList<string> stateNames => names;

    public int nStates => names.Length;

    /// <summary>The current state; the new one as soon as a transition to it begins.</summary>
    public int state { get; private set; }

    public bool isTweening => transition is { IsOver: false };

    /// <summary>Shows a state; an index outside the list counts as its nearest end. Ignored while a transition runs.</summary>
    public void SetState(int stateIndex, bool force = false)
    {
        if (isTweening || (stateIndex == state && !force))
            return;

        var before = state;
        state = Math.Clamp(stateIndex, 0, nStates - 1);
        Change(before);
    }

    /// <summary>Shows the state of that name, if there is one.</summary>
    public void SetState(string stateName)
    {
        var index = Array.IndexOf(names, stateName);
        if (index >= 0)
            SetState(index);
    }

    /// <summary>Shows a state at once and breaks off a transition.</summary>
    public void SetStateWithoutTransition(int stateIndex)
    {
        transition?.Stop();
        state = Math.Clamp(stateIndex, 0, nStates - 1);
        Apply(state, state, 1);
        OnAfterChange?.Invoke();
    }

    /// <summary>Shows a place between two states: 1.25 is a quarter of the way from the second to the third.</summary>
    public void SetState2(float value)
    {
        value = Math.Clamp(value, 0, nStates - 1);
        var lower = (int)value;
        Apply(lower, (int)MathF.Ceiling(value), value - lower, snaps: true);
        OnAfterChange?.Invoke();
    }

    /// <summary>Applies the current state again.</summary>
    public void RefreshState() => Change(state);

    public void RegistAfterchange(Action action) => OnAfterChange += action;

    public void UnregistAfterchange(Action action) => OnAfterChange -= action;

    /// <summary>What nobody has set yet shows its first state.</summary>
    protected override void Created()
    {
        if (!isShown && nStates > 0)
            Apply(state, state, 1);
    }

    protected override void Destroyed() => transition?.Stop();

    protected override void CopiedFrom(Component original) => transition = null;

    private void Change(int before)
    {
        OnBeforeChange?.Invoke();
        if (transitionTime <= 0)
        {
            Apply(state, state, 1);
            OnAfterChange?.Invoke();
            return;
        }

        transition?.Stop();
        transition = Tween.Number(0, 1, transitionTime, share => Apply(before, state, share), this)
            .Ease(transitionCurve)
            .OnDone(() => OnAfterChange?.Invoke());
    }

    private void Apply(int from, int to, float share, bool snaps = false)
    {
        isShown = true;
        foreach (var property in properties)
            property.Apply(from, to, share, snaps);

        foreach (var listener in listeners)
            listener.OnVSChange();
    }
}
