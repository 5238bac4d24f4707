using System.Collections;
using Stage.Nodes;

namespace Game.App;

/// <summary>
/// Loads any asset by id and place: pictures, sounds, texts, templates, bundles. A request is there at once; its callbacks
/// answer on a later frame, with the asset or with an error.
/// </summary>
/// <remarks>
/// The calls that make requests are in Resources2.Requests.cs. A few requests load at a time; the rest wait by priority. What is
/// built in starts at once and takes nobody's turn: a screen must not wait for covers.
/// </remarks>
public sealed partial class Resources2 : Component
{
    private const int StartsWithoutLimit = 10;

    private static Resources2? _api;

    private readonly List<R2_Asset> pending = [];
    private readonly List<R2_Asset> queue = [];
    private readonly HashSet<R2_Asset> loadingList = [];

    // By global id: what is there, and who waits for what is on its way.
    private readonly Dictionary<string, R2_Asset> map = [];
    private readonly Dictionary<string, List<R2_Asset>> loadingGlobalIds = [];

    private R2_Config? config;

    public static Resources2 Api => _api.OrNull() ?? (_api = Core.Single.Find<Resources2>() ?? Core.Single.Make<Resources2>("~Resources2", isKept: true));

    public R2_Config Config
    {
        get => config ??= R2_Config.Default();
        set => config = value;
    }

    /// <summary>The finished request that is kept under a global id.</summary>
    public R2_AssetT<T>? GetAsset<T>(string globalId) where T : class => map.GetValueOrDefault(globalId) as R2_AssetT<T>;

    public T? GetLoadedData<T>(string globalId) where T : class => GetAsset<T>(globalId)?.dataT;

    /// <summary>Forgets the results kept under global ids. What is still loading goes on and answers everyone who waits.</summary>
    public void ClearGlobalList() => map.Clear();

    protected override void Update()
    {
        canDecompress = true;
        Sort();
        var free = Config.maxLoaders < 1 ? StartsWithoutLimit : Config.maxLoaders - loadingList.Count;
        for (; free > 0 && queue.Count > 0; free--)
            Start(TakeNext());
    }

    protected override void Destroyed() => R2_AssetBundleManifest.Reset();

    /// <summary>Answers what is known already, and lets those wait together who ask for the same.</summary>
    private void Sort()
    {
        for (var i = 0; i < pending.Count; i++)
        {
            // Whoever made it may still be setting it up.
            var asset = pending[i];
            if (asset.createdIn == Stage.Frame.Time.FrameCount)
                continue;
            pending.RemoveAt(i--);
            if (asset.globalId is not { } id)
                Enqueue(asset);
            else if (map.TryGetValue(id, out var known) && IsSame(known, asset))
                asset.Bridge(known);
            else if (loadingGlobalIds.TryGetValue(id, out var waiting) && IsSame(waiting[0], asset))
                waiting.Add(asset);
            else
            {
                loadingGlobalIds.TryAdd(id, [asset]);
                Enqueue(asset);
            }
        }
    }

    private void Enqueue(R2_Asset asset)
    {
        if (asset.location != R2_AssetLocation.Resources)
        {
            queue.Add(asset);
            return;
        }
        asset.validated = true;
        Run(Load(asset));
    }

    private static bool IsSame(R2_Asset first, R2_Asset second)
    {
        if (first.typeT == second.typeT && first.assetId == second.assetId)
            return true;
        LogV2.LogWarning($"Duplicated globalId <{R2_Address.WithoutSecrets(first.globalId!)}> found with\n{first}\n{second}");
        return false;
    }

    /// <summary>Of equal priority the youngest, since its picture is the one on the screen while a list scrolls.</summary>
    private R2_Asset TakeNext()
    {
        var best = 0;
        var highest = int.MinValue;
        for (var i = 0; i < queue.Count; i++)
        {
            var priority = queue[i].priority;
            if (priority < highest)
                continue;
            (best, highest) = (i, priority);
        }
        var next = queue[best];
        queue.RemoveAt(best);
        return next;
    }

    private void Start(R2_Asset asset)
    {
        asset.validated = true;
        loadingList.Add(asset);
        Run(Load(asset));
    }

    private IEnumerator Load(R2_Asset asset)
    {
        try
        {
            yield return null;
            yield return new R2_AssetUpdater(asset, Config.urlConfig).Load(() => Answer(asset));
        }
        finally
        {
            loadingList.Remove(asset);
            if (!asset.isDone)
            {
                asset.TriggerOnError("The load broke off.");
                Answer(asset);
            }
        }
    }

    /// <summary>Passes the result or the error on to all who asked for the same.</summary>
    private void Answer(R2_Asset asset)
    {
        if (asset.globalId is not { } id || !loadingGlobalIds.TryGetValue(id, out var waiting) || waiting[0] != asset)
            return;
        loadingGlobalIds.Remove(id);
        if (asset.isComplete)
            map.TryAdd(id, asset);
        foreach (var other in waiting.Skip(1))
            other.Bridge(asset);
    }
}
