using Stage;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Charts;

/// <summary>Looks for room on the disk when something fails while a song loads: a full one shows first in all kinds of failures elsewhere.</summary>
public sealed class StorageWatch : Component
{
    private bool isExceptionHandlingSetup;

    protected override void Enabled() => Log.Written += CheckStorage;

    protected override void Disabled() => Log.Written -= CheckStorage;

    private void CheckStorage(LogLine line)
    {
        if (line.Level != LogLevel.Exception || isExceptionHandlingSetup) return;
        isExceptionHandlingSetup = true;
        if (FullStorage.FreeMegabytes() < 1) MainQueue.Post(FullStorage.Tell);
    }
}
