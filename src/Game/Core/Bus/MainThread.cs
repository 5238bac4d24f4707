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
}
