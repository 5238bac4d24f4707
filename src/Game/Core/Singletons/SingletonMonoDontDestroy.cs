using Stage.Nodes;

namespace Game.Core;

/// <summary>Like <see cref="MonoSingleton{T}"/>, on a node whose name shows that code made it.</summary>
public abstract class SingletonMonoDontDestroy<T> : Component where T : SingletonMonoDontDestroy<T>, new()
{
    private static T? singleton;

    public static T Instance => singleton.OrNull() ?? (singleton = Single.Find<T>() ?? Single.Make<T>($"[@{typeof(T).Name}]", isKept: true));

    /// <summary>Whether there is one; asking makes none.</summary>
    public static bool IsInstanceValid() => singleton.IsAlive();
}
