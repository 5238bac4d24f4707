using Stage.Nodes;

namespace Game.Analytics;

/// <summary>Tells somebody when its node comes into view or leaves it.</summary>
public sealed class TargetReActiveAction : Component
{
    public Action? OnShown { get; set; }

    public Action? OnHidden { get; set; }

    protected override void Enabled() => OnShown?.Invoke();

    protected override void Disabled() => OnHidden?.Invoke();
}
