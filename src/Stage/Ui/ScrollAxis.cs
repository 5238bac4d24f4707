namespace Stage.Ui;

/// <summary>How one axis of a scroll view moves by itself: it glides to a halt, and a spring pulls it back inside its ends.</summary>
internal struct ScrollAxis()
{
    private const float Friction = 2.1f;
    private const float Spring = 16;
    private const float GlideSpring = 12;

    /// <summary>How hard it is to pull beyond an end.</summary>
    private const float Rubber = 0.55f;

    public float Speed;

    /// <summary>Where it glides to; none while it is not a number.</summary>
    public float Goal = float.NaN;

    public readonly bool HasGoal => !float.IsNaN(Goal);

    public void Stop()
    {
        Speed = 0;
        Goal = float.NaN;
    }

    /// <summary>Where it is so many seconds later. The way is computed and not added up, so the frame rate does not matter.</summary>
    public float Step(float offset, float seconds, float end, bool elastic)
    {
        if (HasGoal)
            return Pull(offset, Math.Clamp(Goal, 0, end), GlideSpring, seconds);
        if (offset < 0 || offset > end)
            return elastic ? Pull(offset, Math.Clamp(offset, 0, end), Spring, seconds) : Halt(Math.Clamp(offset, 0, end));
        if (Speed == 0)
            return offset;

        var kept = MathF.Exp(-Friction * seconds);
        offset += Speed * (1 - kept) / Friction;
        Speed *= kept;
        if (MathF.Abs(Speed) < 15)
            Speed = 0;
        return elastic || (offset >= 0 && offset <= end) ? offset : Halt(Math.Clamp(offset, 0, end));
    }

    /// <summary>Where the content is shown when a finger has pulled it to an offset beyond its ends.</summary>
    public static float Shown(float pulled, float end, float view)
    {
        var inside = Math.Clamp(pulled, 0, end);
        var beyond = MathF.Abs(pulled - inside);
        return beyond == 0 ? pulled : inside + MathF.Sign(pulled - inside) * (1 - 1 / (beyond * Rubber / view + 1)) * view;
    }

    /// <summary>The reverse of <see cref="Shown"/>, for a finger that catches it beyond an end.</summary>
    public static float Pulled(float shown, float end, float view)
    {
        var inside = Math.Clamp(shown, 0, end);
        var beyond = Math.Min(MathF.Abs(shown - inside), view * 0.95f);
        return beyond == 0 ? shown : inside + MathF.Sign(shown - inside) * beyond * view / (Rubber * (view - beyond));
    }

    private float Halt(float offset)
    {
        Stop();
        return offset;
    }

    private float Pull(float offset, float goal, float strength, float seconds)
    {
        var away = offset - goal;
        var push = Speed + strength * away;
        var kept = MathF.Exp(-strength * seconds);
        away = (away + push * seconds) * kept;
        Speed = (Speed - strength * push * seconds) * kept;
        return MathF.Abs(away) < 0.3f && MathF.Abs(Speed) < 20 ? Halt(goal) : goal + away;
    }
}
