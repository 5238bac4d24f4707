namespace Game.App;

/// <summary>A request whose result has a type. Its setters return it, so that they can be strung together.</summary>
public sealed class R2_AssetT<T>(string assetId, R2_AssetLocation location) : R2_Asset(typeof(T), assetId, location) where T : class
{
    private Action<T>? _onCompleteT;
    private Dictionary<string, T>? cacheT;

    public T? dataT { get; private set; }

    /// <summary>The key of the result in the caller's dictionary.</summary>
    public string? localId { get; private set; }

    public R2_AssetT<T> Set_OnComplete(Action<T>? callback) => Change(() => _onCompleteT = (_onCompleteT - callback) + callback);

    public R2_AssetT<T> Set_OnError(Action<string>? callback) => Change(() =>
    {
        if (callback != null)
            AddOnError(callback);
    });

    public R2_AssetT<T> Set_OnProgress(Action<float> callback) => Change(() => AddOnProgress(callback));

    public R2_AssetT<T> Set_Priority(int priority) => Change(() => _priority = priority);

    /// <summary>Asks the web first and takes the local copy only when that fails.</summary>
    public R2_AssetT<T> PreferWebContent()
    {
        preferLocalContent = false;
        return this;
    }

    /// <summary>Asks for one version of a bundle on the web, by the hash of its content. It is kept on the device.</summary>
    public R2_AssetT<T> Set_Hash128(string hash) => Change(() =>
    {
        if (typeof(T) != typeof(AssetBundle))
            LogV2.LogWarning("Something wrong, Set_Hash128 only valid for loading AssetBundles from the web!");
        else if (hash128 != null)
            LogV2.LogWarning("Something wrong, hash128 already set!");
        else
            hash128 = hash;
    });

    /// <summary>Gives this request base paths of its own.</summary>
    public R2_AssetT<T> Set_CustomURL(R2_CustomURL custom) => Change(() =>
    {
        if (customURL != null)
            LogV2.LogWarning("customURL already set!");
        else
            customURL = custom;
    });

    /// <summary>Puts the result into a dictionary, unless the key is taken.</summary>
    public R2_AssetT<T> Set_Cache(Dictionary<string, T> dictionary, string key) => Change(() =>
    {
        if (cacheT != null)
            LogV2.LogWarning("CacheT already set!");
        else
            (cacheT, localId) = (dictionary, key);
    });

    internal override void TriggerOnComplete(object loaded)
    {
        if (loaded is not T data)
        {
            TriggerOnError($"Type missmatch! {loaded} is not of type {typeT}");
            return;
        }
        base.TriggerOnComplete(loaded);
        dataT = data;
        if (localId != null)
            cacheT!.TryAdd(localId, data);
        Call(_onCompleteT, call => call(data));
    }

    private R2_AssetT<T> Change(Action change)
    {
        if (validated)
            LogV2.LogWarning("Loader already started, can not change configuration!");
        else
            change();
        return this;
    }
}
