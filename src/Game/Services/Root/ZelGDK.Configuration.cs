using System.Text.Json;
using Stage.Storage;

namespace Game.Services;

public sealed partial class ZelGDK
{
    private const string ConfigFile = "services/ZelGDKConfig";

    private static ZelGDKConfigAsset? _config;

    /// <summary>The kit's shipped settings.</summary>
    public static ZelGDKConfigAsset? Config => _config ??= ReadConfig();

    public static LogLevel logLevel
    {
        // Not through Config, which may have something to log itself.
        get => _config?.common.logLevel ?? LogLevel.Warning;
        set
        {
            if (Config is { } config)
                config.common.logLevel = value;
        }
    }

    private static ZelGDKConfigAsset? ReadConfig()
    {
        try
        {
            return JsonMapper.Read<ZelGDKConfigAsset>(Resources.Text(ConfigFile));
        }
        catch (JsonException e)
        {
            GDKDebug.LogError($"{ConfigFile}: {e.Message}");
            return null;
        }
    }

    /// <summary>The services that the game knows. Which of them it uses, the configuration says.</summary>
    private static void RegisterAdapters()
    {
        Adapter2.Register(AdapterID.FIREBASE_ANALYTICS, "9.1.0");
        Adapter2.Register(AdapterID.FIREBASE_REMOTE_CONFIG, "9.1.0");
        Adapter2.Register(AdapterID.APPSFLYER, "6.12.22");
        Adapter2.Register(AdapterID.IRONSOURCE, "8.3.0");
        FirebaseHook.AutoStart();
        AdEventTracking_IronSource.Register();
    }

    /// <summary>The ids of the adapters; each has its settings under this name in the configuration.</summary>
    public static class AdapterID
    {
        public const string FIREBASE_ANALYTICS = "FirebaseAnalytics";
        public const string FIREBASE_REMOTE_CONFIG = "FirebaseRemoteConfig";
        public const string APPSFLYER = "AppsFlyer";
        public const string IRONSOURCE = "IronSource";
        public const string MAX = "Max";
        public const string SQLITE_ANALYTICS = "SqliteAnalytics";
    }
}
