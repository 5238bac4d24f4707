using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Core;

/// <summary>What a template sets up: the states, and what each of them looks like.</summary>
public sealed partial class VisualState
{
    public VisualState States(params string[] stateNames)
    {
        names = stateNames;
        return this;
    }

    /// <summary>Changes take that long from now on, along the curve.</summary>
    public VisualState Transition(float seconds, Curve? curve = null)
    {
        transitionTime = seconds;
        transitionCurve = curve ?? Curve.Linear;
        return this;
    }

    /// <summary>A value that jumps: in a transition it changes at the end.</summary>
    public VisualState Set<T>(Action<T> set, params T[] values) => Add(set, null, values);

    public VisualState Show(Node node, params bool[] values) => Add(value => node.IsOn = value, null, values);

    public VisualState Blend(Action<float> set, params float[] values) => Add(set, float.Lerp, values);

    public VisualState Blend(Action<Vector2> set, params Vector2[] values) => Add(set, Vector2.Lerp, values);

    public VisualState Blend(Action<Vector3> set, params Vector3[] values) => Add(set, Vector3.Lerp, values);

    public VisualState Blend(Action<Tint> set, params Tint[] values) => Add(set, Tint.Lerp, values);

    private VisualState Add<T>(Action<T> set, Func<T, T, float, T>? mix, T[] values)
    {
        if (values.Length != nStates)
            throw new ArgumentException($"{nStates} states need {nStates} values, not {values.Length}. Name the states first.", nameof(values));

        properties.Add(new Property<T>(set, mix, values));
        return this;
    }

    private abstract class Property : IInnerPart
    {
        /// <param name="snaps">Between two states, what cannot be mixed shows the upper one, not the lower.</param>
        public abstract void Apply(int from, int to, float share, bool snaps);
    }

    private sealed class Property<T>(Action<T> set, Func<T, T, float, T>? mix, T[] values) : Property
    {
        public override void Apply(int from, int to, float share, bool snaps)
        {
            if (share >= 1 || from == to)
                set(values[to]);
            else if (mix is not null)
                set(mix(values[from], values[to], share));
            else if (snaps)
                set(values[to]);
        }
    }
}
