namespace Stage.Nodes;

/// <summary>Places the updates of a component before (below 0) or after (above 0) those of others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public const int Messages = -300;
    public const int DelayedCalls = -100;

    public int Order { get; } = order;
}
