namespace Game.Core;

/// <summary>A plain object that is made on first use and kept. The first use must come from the game's thread.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static T? singleton;

    public static T Instance => singleton ??= new T();
}
