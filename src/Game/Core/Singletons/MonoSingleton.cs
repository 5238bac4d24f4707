using Stage.Nodes;

namespace Game.Core;

/// <summary>
/// A service that lives for the whole run once its first user made it.
/// One that a scene brought along is used instead, and ends with that scene.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    private static T? instance;

    public static T Instance => instance.OrNull() ?? (instance = Single.Find<T>() ?? Single.Make<T>(typeof(T).Name, isKept: true));

    /// <summary>Whether there is one; asking makes none.</summary>
    public static bool IsInstanceValid() => instance.IsAlive();
}
