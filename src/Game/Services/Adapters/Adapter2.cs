namespace Game.Services;

/// <summary>
/// The kit's side of one outside service. Its public fields are its settings; it is started once, in its turn, and the game
/// goes on whatever comes of it.
/// </summary>
public abstract class Adapter2 : GDKInternal
{
    private static readonly Dictionary<string, Adapter2> adapterMap = [];

    /// <summary>Lower ones start first.</summary>
    public int initOrder;

    public bool enabled = true;

    public string adapterId { get; private set; } = "";

    /// <summary>The service's version that this adapter was written for.</summary>
    public string compatibleSDKVersion { get; private set; } = "";

    public ZelGDK.Status status { get; private set; }

    public bool IsReady => status == ZelGDK.Status.Ready;

    /// <summary>Seconds that the kit's start waits for it.</summary>
    public virtual float Timeout => 0.1f;

    /// <summary>Starts the service and says how that went, at once or later, on the game's thread.</summary>
    public abstract void Init(Action<bool> onComplete);

    /// <summary>The key that the service knows this game by; empty where it needs none. Never log it.</summary>
    public virtual string GetServiceKey() => "";

    /// <summary>Takes the adapter of that id into use, unless the configuration has none or switches it off.</summary>
    public static bool Register(string id, string version)
    {
        if (adapterMap.ContainsKey(id))
        {
            GDKDebug.LogWarning("Duplicated Adapter id registered <" + id + ">");
            return false;
        }
        GDKDebug.Log("Registering Adapter<" + id + ">");
        if (ZelGDK.Config?.GetAdapter(id) is not { } adapter)
        {
            GDKDebug.LogWarning("Adapter <" + id + "> == null in ConfigAsset? (non-serialized?)");
            return false;
        }
        return adapter.enabled && Register(id, version, adapter);
    }

    /// <summary>Any of them, or none.</summary>
    public static Adapter2? GetAdapterById(string id) => adapterMap.GetValueOrDefault(id);

    public static T? GetAdapterById<T>(string id) where T : Adapter2 => (T?)GetAdapterById(id);

    public static T? GetAdapter<T>() where T : Adapter2 => adapterMap.Values.OfType<T>().FirstOrDefault();

    public static List<T> GetAllAdapter<T>() where T : Adapter2 => [.. adapterMap.Values.OfType<T>()];

    public void InitSDK()
    {
        if (status != ZelGDK.Status.None)
        {
            GDKDebug.LogWarning($"InitSDK() - Invalid Adapter <{adapterId}> status (expect <None>, got: <{status}>)");
            return;
        }
        status = ZelGDK.Status.Initialize;
        try
        {
            Init(isDone => status = isDone ? ZelGDK.Status.Ready : ZelGDK.Status.Failed);
        }
        catch (Exception)
        {
            status = ZelGDK.Status.Failed;
            throw;
        }
    }

    /// <summary>Takes an adapter into use that is in no configuration, for tests.</summary>
    internal static bool Register(string id, string version, Adapter2 adapter)
    {
        (adapter.adapterId, adapter.compatibleSDKVersion) = (id, version);
        ZelGDK.engineCallbacks.AddObserver(adapter);
        adapterMap[id] = adapter;
        return true;
    }

    internal static void Reset()
    {
        adapterMap.Clear();
        _onAdImpression = null;
    }
}
