namespace Stage.Tweens;

/// <summary>A tween between two values that can be mixed.</summary>
internal sealed class ValueTween<T>(object? target, Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix)
    : Tween(target)
{
    private T start = default!;

    public override float Length => seconds;

    protected override void Begin() => start = get();

    protected override void Apply(float progress) => set(progress switch
    {
        0 => start,
        1 => end,
        _ => mix(start, end, progress),
    });
}
