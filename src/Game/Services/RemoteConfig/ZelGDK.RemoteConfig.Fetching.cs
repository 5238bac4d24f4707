using System.Text;

namespace Game.Services;

public sealed partial class ZelGDK
{
    // Where the values come from, one source after the other, and the file that keeps them for the next run.
    public static partial class RemoteConfig
    {
        private const string fileName = "RemoteConfig.kv", base64Prefix = "base64:", VERSION_PREFIX = "version:";

        private static bool? _cacheExisted;

        public static bool HasCache => _cacheExisted ??= GDKFileUtils.Exist(fileName);

        private static string VersionLine => VERSION_PREFIX + EmbedVersion;

        private static void Fetch()
        {
            if (fetchState != FetchState.None)
                return;
            fetchState = FetchState.Fetch;
            if (adapter == null)
            {
                LoadWithoutInternet();
                return;
            }
            try
            {
                adapter.FetchConfig(!HasCache, OnFetched);
            }
            catch (Exception e)
            {
                GDKDebug.LogError(e.ToString());
                LoadWithoutInternet();
            }
        }

        private static void OnFetched(bool isFresh, Dictionary<string, string>? values)
        {
            if (fetchState != FetchState.Fetch)
                return;
            if (!isFresh || values == null)
            {
                LoadWithoutInternet();
                return;
            }
            DictConfig = values;
            GDKDebug.Log("[RemoteConfig] Load from the internet");
            fetchState = FetchState.SaveCache;
            SaveCache();
            End(RemoteConfigSource.Internet);
        }

        private static void LoadWithoutInternet()
        {
            fetchState = FetchState.LoadCache;
            if (HasCache && TryLoadCache())
            {
                GDKDebug.Log("[RemoteConfig] Load from cache");
                End(RemoteConfigSource.LocalCache);
                return;
            }
            fetchState = FetchState.LoadEmbedConfig;
            // Half a file is worth nothing: the values belong together.
            DictConfig = [];
            foreach (var item in Config?.remoteConfig.embedRemoteConfig?.ActiveConfig?.items ?? [])
                DictConfig[item.key] = item.value;
            GDKDebug.Log("[RemoteConfig] Load from embed asset");
            End(DictConfig.Count > 0 ? RemoteConfigSource.Embed : RemoteConfigSource.None);
        }

        private static void End(RemoteConfigSource source)
        {
            Source = source;
            fetchState = source == RemoteConfigSource.None ? FetchState.Fail : FetchState.Success;
            dispatcher.Dispatch(Event.REMOTE_CONFIG_FETCH_COMPLETE, source);
        }

        private static void SaveCache()
        {
            var text = new StringBuilder(VersionLine);
            foreach (var (key, value) in DictConfig)
                text.Append('\n').Append(key).Append('\t').Append(Encode(value));
            GDKFileUtils.Save(fileName, text.ToString());
            GDKDebug.Log("[RemoteConfig] Saved remote config to " + GDKFileUtils.GetPath(fileName));
        }

        private static bool TryLoadCache()
        {
            var lines = GDKFileUtils.Load(fileName).Split('\n');
            if (lines[0].Length == 0)
                return false;
            if (lines[0] != VersionLine)
            {
                GDKFileUtils.Delete(fileName);
                var old = lines[0].StartsWith(VERSION_PREFIX, StringComparison.Ordinal) ? lines[0] : "<none>";
                GDKDebug.Log($"[RemoteConfig] Cached remote config cleared due to embed version changed:\n{old} -> {EmbedVersion}");
                return false;
            }
            try
            {
                DictConfig = [];
                for (var i = 1; i < lines.Length; i++)
                {
                    if (lines[i].Split('\t', 2) is [var key, var value])
                        DictConfig.Add(key, Decode(value));
                    else
                        GDKDebug.LogWarning($"[RemoteConfig] Cannot get (key, value) at line {i + 1} of cache. Content:\n<{lines[i]}>");
                }
                return true;
            }
            catch (Exception e) when (e is FormatException or ArgumentException)
            {
                GDKDebug.LogWarning("[RemoteConfig] Error on LoadCache: " + e.Message);
                _cacheExisted = false;
                return false;
            }
        }

        /// <summary>A value of several lines, or one that looks as if it were encoded, would not come back as it was.</summary>
        private static string Encode(string value) =>
            value.AsSpan().ContainsAny('\n', '\r') || value.StartsWith(base64Prefix, StringComparison.Ordinal)
                ? base64Prefix + Convert.ToBase64String(Encoding.UTF8.GetBytes(value))
                : value;

        private static string Decode(string value) =>
            value.StartsWith(base64Prefix, StringComparison.Ordinal) ? Encoding.UTF8.GetString(Convert.FromBase64String(value[base64Prefix.Length..])) : value;
    }
}
