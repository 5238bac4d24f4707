namespace Game.Services;

/// <summary>What the kit's root tells the rest of the kit: a frame, a pause, a change of focus, the end.</summary>
/// <remarks>Work for the next frame goes through the game's one queue instead, see <see cref="GDKUtils.DoOnceNextFrame"/>.</remarks>
public sealed class GDKEngineCallback
{
    public GDKCallbackList OnFrameUpdate { get; } = new();

    public GDKCallbackList<bool> OnApplicationPause { get; } = new();

    public GDKCallbackList<bool> OnApplicationFocus { get; } = new();

    public GDKCallbackList OnApplicationQuit { get; } = new();

    /// <summary>Calls the object for each of the observer interfaces that it has.</summary>
    public void AddObserver(object? observer)
    {
        if (observer is IOnFrameUpdate frame)
            OnFrameUpdate.Add(frame.OnFrameUpdate);
        if (observer is IOnApplicationPause pause)
            OnApplicationPause.Add(pause.OnApplicationPause);
        if (observer is IOnApplicationFocus focus)
            OnApplicationFocus.Add(focus.OnApplicationFocus);
        if (observer is IOnApplicationQuit quit)
            OnApplicationQuit.Add(quit.OnApplicationQuit);
    }

    public void RemoveObserver(object? observer)
    {
        if (observer is IOnFrameUpdate frame)
            OnFrameUpdate.Remove(frame.OnFrameUpdate);
        if (observer is IOnApplicationPause pause)
            OnApplicationPause.Remove(pause.OnApplicationPause);
        if (observer is IOnApplicationFocus focus)
            OnApplicationFocus.Remove(focus.OnApplicationFocus);
        if (observer is IOnApplicationQuit quit)
            OnApplicationQuit.Remove(quit.OnApplicationQuit);
    }
}
