using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;

namespace Game.App;

// Lets go of what is not shown when the device runs out of memory.
public sealed partial class SV_Root
{
    /// <summary>Real seconds between two purges.</summary>
    private const double TIME_INTERVAL_LIMIT = 15;

    private double timeInterval = double.NegativeInfinity;

    /// <summary>How often memory was purged in this run.</summary>
    public int Purges { get; private set; }

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.LowMemory)
            Purge();
    }

#if DEBUG
    protected override void Enabled() => Keyboard.Add(TakeKey);

    protected override void Disabled() => Keyboard.Remove(TakeKey);

    /// <summary>Developers purge with the key R, to see what comes back.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened.Key == Key.R && happened.Phase == KeyPhase.Down)
            Purge();
        return false;
    }
#endif

    private void Purge()
    {
        // It takes a moment, which a song in play cannot spare.
        if (SceneManager.Instance.CurrentScene == Scenes.GamePlay || Time.RealNow - timeInterval < TIME_INTERVAL_LIMIT)
            return;
        timeInterval = Time.RealNow;
        Purges++;
        ImageFactory.ClearTextureData();
        GC.Collect();
    }
}
