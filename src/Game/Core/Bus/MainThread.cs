using Stage;
using Stage.Frame;

namespace Game.Core;

/// <summary>Takes work from any thread to the game's thread, where all its state lives. It runs in the next frame, in order.</summary>
public static class MainThread
{
    public static void Do(Action? action)
    {
        if (action is null)
            return;

        MainQueue.Post(() =>
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                Log.Warning("", "MainThread.Process() - Execute error: " + e);
            }
        });
    }

    /// <summary>Hands over what comes of work that may end on any thread. Work that fails is logged and answers nothing.</summary>
    public static async void Answer<T>(Task<T> work, Action<T> callback)
    {
        try
        {
            var answer = await work.ConfigureAwait(false);
            Do(() => callback(answer));
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
        }
    }
}
