using System.Diagnostics.CodeAnalysis;

namespace Stage.Nodes;

/// <summary>Asks nodes and components whether they are still there; works on null too.</summary>
public static class Alive
{
    /// <summary>There, and not destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    /// <inheritdoc cref="IsAlive(Component?)"/>
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    /// <summary>The component, or null once it is destroyed.</summary>
    public static T? OrNull<T>(this T? component) where T : Component => component.IsAlive() ? component : null;
}
