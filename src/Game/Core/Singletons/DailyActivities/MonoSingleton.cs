using Stage.Nodes;

namespace DailyActivities;

/// <summary>A service that only a scene brings along: nothing makes it, and a second one removes itself.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    private static T? instance;

    /// <summary>Null until a scene with one has opened.</summary>
    public static T? Instance => instance.OrNull();

    protected override void Created()
    {
        if (instance.IsAlive())
            Destroy();
        else
            instance = (T)this;
    }
}
