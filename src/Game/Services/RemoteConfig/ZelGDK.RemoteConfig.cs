using System.Globalization;
using System.Text.Json;

namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>
    /// Values that the game's makers can change without a new build. Asked for once a run: fresh ones, else those of an earlier run,
    /// else those that ship. They do not change afterwards.
    /// </summary>
    public static partial class RemoteConfig
    {
        private static RemoteConfigAdapter? adapter;

        public enum FetchState
        {
            None = 0,
            Fetch = 1,
            SaveCache = 2,
            LoadCache = 3,
            LoadEmbedConfig = 4,
            Success = 5,
            Fail = 6,
        }

        public static RemoteConfigSource Source { get; private set; }

        public static Dictionary<string, string> DictConfig { get; private set; } = [];

        public static FetchState fetchState { get; private set; }

        public static int EmbedVersion => Config?.remoteConfig.embedRemoteConfig?.version ?? 1;

        /// <summary>Calls back with the source once the values are settled, at once if they are.</summary>
        public static void SetFetchCompleteCallback(Action<RemoteConfigSource>? callback)
        {
            if (fetchState is FetchState.Success or FetchState.Fail)
                GDKUtils.SafeInvoke(callback, Source);
            else
                dispatcher.AddListener(Event.REMOTE_CONFIG_FETCH_COMPLETE, callback, once: true);
        }

        /// <summary>The value of that key; the given one when there is none, or none of that kind.</summary>
        public static T Get<T>(string key, T defaultValue)
        {
            if (!DictConfig.TryGetValue(key, out var text))
                return defaultValue;
            try
            {
                return (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
            }
            catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
            {
                GDKDebug.LogError($"[RemoteConfig] Convert failed with key: '{key}', value: '{text}'.\nError: {e.Message}");
                return defaultValue;
            }
        }

        public static string GetConfigAsJsonString() => JsonUtils.DictionaryToJson(DictConfig);

        /// <summary>All values as a record; the given one when they are none.</summary>
        public static T ParseConfig<T>(T? config = null) where T : class, new()
        {
            config ??= new T();
            if (DictConfig.Count == 0)
            {
                GDKDebug.LogWarning("[RemoteConfig] The config is empty");
                return config;
            }
            try
            {
                return JsonMapper.Read<T>(GetConfigAsJsonString()) ?? config;
            }
            catch (JsonException e)
            {
                GDKDebug.LogError("[RemoteConfig] Cannot parse remote config file. Error: " + e.Message);
                return config;
            }
        }

        /// <summary>Takes another of the sets that ship with the build.</summary>
        public static void SetActiveEmbedConfig(string id)
        {
            if (Config?.remoteConfig.embedRemoteConfig is { } embedded)
                embedded.SetActiveConfig(id);
            else
                GDKDebug.LogWarning("[RemoteConfig] No embed remote config available");
        }

        internal static void InitModule() => adapter = Adapter2.GetAdapter<RemoteConfigAdapter>();

        internal static void StartModule() => Fetch();

        internal static void Reset()
        {
            adapter = null;
            Source = RemoteConfigSource.None;
            DictConfig = [];
            fetchState = FetchState.None;
            _cacheExisted = null;
        }
    }
}
