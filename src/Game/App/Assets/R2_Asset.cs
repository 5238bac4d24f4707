using Stage.Frame;

namespace Game.App;

/// <summary>One request for an asset. It can be set up until it starts, at the earliest in the next frame.</summary>
public abstract class R2_Asset : R2_Process
{
    private const int CachedBonus = 1000;

    private static int INSTANCE_COUNT;

    protected R2_Asset(Type type, string assetId, R2_AssetLocation location)
    {
        typeT = type;
        this.assetId = assetId.Replace('\\', '/');
        this.location = location;
        log = R2_Log.For(this);
    }

    /// <summary>Later requests are younger.</summary>
    public int instanceIndex { get; } = ++INSTANCE_COUNT;

    public long createdIn { get; } = Time.FrameCount;

    public Type typeT { get; }

    public string assetId { get; }

    public R2_AssetLocation location { get; }

    /// <summary>The address or path it was last looked for at.</summary>
    public string url { get; internal set; } = "";

    /// <summary>Started: nothing about it can be changed any more.</summary>
    public bool validated { get; internal set; }

    /// <summary>Requests of the same global id share one load, and its result is kept for later ones. Set it right after the request was made.</summary>
    public string? globalId { get; set; }

    /// <summary>Of a web address with a local copy, the copy is taken first.</summary>
    public bool preferLocalContent { get; protected set; } = true;

    public R2_CustomURL? customURL { get; protected set; }

    /// <summary>The version of a bundle that is fetched by its address.</summary>
    public string? hash128 { get; protected set; }

    /// <summary>When the local file that it came from was written.</summary>
    public DateTime lastModification { get; internal set; }

    /// <summary>Higher ones start first; what is on the device already comes before all downloads.</summary>
    public int priority => _priority + (IsCached ? CachedBonus : 0);

    /// <summary>Whether its bundle is on the device.</summary>
    public bool IsCached => location.HasFlag(R2_AssetLocation.AssetBundle) && R2_AssetBundleLoader.HasCache(assetId);

    protected int _priority { get; set; }

    internal R2_Log? log { get; }

    public override string ToString() => $"[{typeT.Name} id={R2_Address.WithoutSecrets(assetId)} location={location} status={status}]";

    internal override void TriggerOnError(string message)
    {
        if (!location.HasFlag(R2_AssetLocation.Resources))
            LogV2.LogWarning($"Error loading {R2_Address.WithoutSecrets(url)}\n{message}");
        base.TriggerOnError(message);
    }

    /// <summary>Tells a group of each step.</summary>
    internal void Follow(Action changed)
    {
        AddOnProgress(_ => changed());
        AddOnComplete(_ => changed());
        AddOnError(_ => changed());
    }

    /// <summary>Takes over what another request for the same thing brought.</summary>
    internal void Bridge(R2_Asset from)
    {
        validated = true;
        url = from.url;
        TriggerOnStart();
        if (from.isComplete)
            TriggerOnComplete(from.loadedData!);
        else
            TriggerOnError(from.error);
    }
}
