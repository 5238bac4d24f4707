using Game.App;
using Game.Gameplay.Scene;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Loads one bundle of looks: a background, a tile set or what answers the song's moods.</summary>
public sealed class ThemeLoader(string themeId, ThemeType type = ThemeType.Background)
{
    private Action<ThemeLoader>? onComplete, onError, onProgress;
    private bool wasStartLoad;

    public LoadingState state { get; private set; }

    public ThemeType ThemeType { get; } = type;

    /// <summary>The bundle's path, such as "themes/aurora".</summary>
    public string themeId { get; } = themeId.ToLowerInvariant();

    /// <summary>Real seconds since the start of the program.</summary>
    public float timeBeginLoad { get; private set; }

    /// <summary>The bundle was on the device when the load began.</summary>
    public bool cacheIsAssetCached { get; private set; }

    /// <summary>Makes what was loaded, below a node.</summary>
    public Func<Node, Node>? Object { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float progress { get; private set; }

    public string error { get; private set; } = "";

    public int retryLoadThemeCount { get; private set; }

    public ThemeLoader setComplete(Action<ThemeLoader>? callback)
    {
        onComplete = callback;
        return this;
    }

    public ThemeLoader setError(Action<ThemeLoader>? callback)
    {
        onError = callback;
        return this;
    }

    public ThemeLoader setProgress(Action<ThemeLoader>? callback)
    {
        onProgress = callback;
        return this;
    }

    public ThemeLoader StartLoad()
    {
        if (BuiltInLooks.Find(themeId) is { } shipped)
        {
            Complete(shipped);
            return this;
        }
        if (state is LoadingState.Loading or LoadingState.Loaded)
        {
            LogV2.LogWarning("Invalid theme loading state! ");
            return this;
        }
        state = LoadingState.Loading;
        timeBeginLoad = (float)Time.RealNow;
        if (wasStartLoad) retryLoadThemeCount++;
        wasStartLoad = true;
        var bundle = Resources2.Load_AssetBundle<AssetBundle>(themeId, Read, Fail);
        if (bundle == null) return this;
        cacheIsAssetCached = bundle.IsCached;
        bundle.Set_OnProgress(Progress);
        return this;
    }

    /// <summary>Draws aside, so that the loading screen keeps moving.</summary>
    private void Read(AssetBundle files) => Task.Run(() =>
    {
        try
        {
            var look = BundleLook.Read(ThemeType, themeId, files);
            MainQueue.Post(() => Complete(look));
        }
        catch (Exception exception)
        {
            LogV2.LogException(exception);
            MainQueue.Post(() => Fail(exception.Message));
        }
    });

    private void Complete(Func<Node, Node> look)
    {
        (Object, progress, state) = (look, 1, LoadingState.Loaded);
        onComplete?.Invoke(this);
    }

    private void Fail(string reason)
    {
        LogV2.LogWarning($"{themeId}: {reason}");
        (error, state) = (reason, LoadingState.Error);
        onError?.Invoke(this);
    }

    private void Progress(float part)
    {
        if (state != LoadingState.Loading) return;
        progress = part;
        onProgress?.Invoke(this);
    }
}
