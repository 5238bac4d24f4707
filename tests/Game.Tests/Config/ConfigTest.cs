using Game.Config;
using Stage.Storage;

namespace Game.Tests.Config;

/// <summary>A fresh configuration, with the preferences of a new player, for each test.</summary>
public abstract class ConfigTest : IDisposable
{
    protected ConfigTest()
    {
        Preferences.DeleteAll();
        Reset();
        Config.configs = new GameConfigModel();
        Config.configsFrb = new GameConfigFirebase();
    }

    protected static ConfigManager Config => ConfigManager.Instance;

    public virtual void Dispose()
    {
        Reset();
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts the player into a test, with this option data.</summary>
    protected static void Enter(ABName test, string data, int option = 0) => AbTests.Enter(test, data, option);

    private static void Reset()
    {
        Configuration.Reset();
        GeoLocationManager.CountryCode = null;
    }
}
