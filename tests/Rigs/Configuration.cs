using Game.Config;

namespace Game.Tests;

internal static class Configuration
{
    /// <summary>Forgets the tables, the remote values and the A/B tests that a test has loaded or set.</summary>
    public static void Reset()
    {
        ConfigManager.Reset();
        AbtestController.Reset();
        ABTestManager.Reset();
    }
}
