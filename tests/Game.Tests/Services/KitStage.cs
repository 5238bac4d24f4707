using Game.Services;

namespace Game.Tests.Services;

/// <summary>A stage on which the kit starts, with files of its own. What the kit wrote outlives a restart, not the test.</summary>
internal sealed class KitStage : IDisposable
{
    private TestStage stage = new() { Step = 0.1 };

    public KitStage() => GDKFileUtils.ClearCacheData();

    public List<string> Log { get; } = [];

    public TestStage Stage => stage;

    /// <summary>Starts the kit and waits until it is ready.</summary>
    public KitStage Start()
    {
        ZelGDK.Init();
        stage.Until(() => ZelGDK.isReady).ShouldBeTrue();
        return this;
    }

    /// <summary>Ends the program and begins it anew on the same files.</summary>
    public KitStage Restart()
    {
        stage.Dispose();
        stage = new() { Step = 0.1 };
        return this;
    }

    public void Dispose()
    {
        stage.Dispose();
        GDKFileUtils.ClearCacheData();
    }
}
