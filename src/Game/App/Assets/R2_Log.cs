using Stage.Frame;

namespace Game.App;

/// <summary>What became of a request: when it was made, where it was looked for and how it ended. The last ones are kept.</summary>
public sealed class R2_Log
{
    private const int Kept = 200;

    private static readonly Queue<R2_Log> recent = new(Kept);

    private R2_Log(R2_Asset asset)
    {
        id = R2_Address.WithoutSecrets(asset.assetId);
        typeT = asset.typeT.Name;
        createTime = Time.RealNow;
        if (recent.Count == Kept)
            recent.Dequeue();
        recent.Enqueue(this);
    }

    public static bool ENABLE_LOG { get; set; } = true;

    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<R2_Log> logs => recent;

    public string id { get; }

    public string url { get; private set; } = "";

    public string typeT { get; }

    public double createTime { get; }

    public double startTime { get; private set; }

    public double finishTime { get; private set; }

    /// <summary>The number of the load that it belongs to; -1 while it waits.</summary>
    public int updater { get; private set; } = -1;

    public int priority { get; private set; }

    /// <summary>The version of a bundle, where one was asked for.</summary>
    public string hash128 { get; private set; } = "";

    /// <summary>What looked for it last.</summary>
    public string loader { get; private set; } = "";

    public R2_LogStatus status { get; private set; }

    public R2_AssetLocation location { get; private set; }

    public string errorMessage { get; private set; } = "";

    public override string ToString() =>
        $"[updater={updater} id={id}] status={status} typeT={typeT}\n{url}\ncreateTime={createTime:0.000} startTime={startTime:0.000} finishTime={finishTime:0.000} \n{errorMessage}\n"
        + $"priority={priority} hash={hash128} loader={loader} location={location}";

    internal static R2_Log? For(R2_Asset asset) => ENABLE_LOG ? new R2_Log(asset) : null;

    internal void Take(int number, R2_Asset asset) => (updater, priority, hash128) = (number, asset.priority, asset.hash128 ?? "");

    internal void Start(string name, R2_AssetLocation from, string address)
    {
        (loader, location, url) = (name, from, R2_Address.WithoutSecrets(address));
        (status, startTime) = (R2_LogStatus.START, Time.RealNow);
    }

    internal void End(string? error)
    {
        (status, errorMessage) = (error == null ? R2_LogStatus.COMPLETE : R2_LogStatus.ERROR, error ?? "");
        finishTime = Time.RealNow;
    }
}
