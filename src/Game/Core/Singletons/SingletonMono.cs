using Stage.Nodes;

namespace Game.Core;

/// <summary>A service that ends with its scene; the next access after that finds or makes another.</summary>
public abstract class SingletonMono<T> : Component where T : SingletonMono<T>, new()
{
    private static T? singleton;

    public static T Instance => singleton.OrNull() ?? GetInstance(autoNew: true)!;

    /// <summary>Without <paramref name="autoNew"/> the present one or none; with it, the scenes are searched again first.</summary>
    public static T? GetInstance(bool autoNew) =>
        autoNew ? singleton = Single.Find<T>() ?? Single.Make<T>($"[@{typeof(T).Name}]", isKept: false) : singleton.OrNull();

    /// <summary>Whether there is one; asking makes none.</summary>
    public static bool IsInstanceValid() => singleton.IsAlive();
}
