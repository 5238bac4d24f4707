using Stage;
using Stage.Frame;

namespace Game.Charts;

// Watches for a full disk, which shows first in all kinds of failures elsewhere.
public sealed partial class LevelLoader2
{
    private bool isExceptionHandlingSetup;

    protected override void Enabled()
    {
        AudioEffectManager.Instance.PlayLoadingAP();
        Log.Written += CheckStorage;
    }

    protected override void Disabled() => Log.Written -= CheckStorage;

    private void CheckStorage(LogLine line)
    {
        if (line.Level != LogLevel.Exception || isExceptionHandlingSetup) return;
        isExceptionHandlingSetup = true;
        if (FreeMegabytes() < 1) MainQueue.Post(FullStorage.Tell);
    }
}
