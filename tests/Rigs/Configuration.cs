using Game.Config;

namespace Game.Tests;

internal static class Configuration
{
    /// <summary>Forgets the tables, the remote values and the A/B tests that a test has loaded or set, and a load under way.</summary>
    public static void Reset()
    {
        LazyConfigLoader.Reset();
        ConfigManager.Reset();
        AbtestController.Reset();
        ABTestManager.Reset();
    }
}
