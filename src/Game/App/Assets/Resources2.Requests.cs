/*
 * Makes requests and leaves them in pending, without starting them. The static calls all end in
 * the instance method Load, reached through Api, and the named ones differ only in the location
 * they pass on.
 */
namespace Game.App;

// The calls that make requests.
public sealed partial class Resources2
{
    /// <summary>Asks for an asset. Set the request up at once: it starts in the next frame.</summary>
    /// <returns>The request; null for an empty id.</returns>
    public R2_AssetT<T>? Load<T>(string? assetId, R2_AssetLocation location) where T : class
    {
        // An empty id makes no request at all, so it joins no group and cannot fail one.
        if (string.IsNullOrEmpty(assetId))
        {
            LogV2.LogWarning("id to load should not be null or empty !");
            return null;
        }
        var asset = new R2_AssetT<T>(assetId, location);
        pending.Add(asset);
        // The group is the one open at this moment, not the one open when the request starts to
        // load.
        R2_Group.Add(asset);
        return asset;
    }

    /// <summary>
    /// For an empty id the chain stops at the null, so onError is not called either; only the
    /// warning and the null result tell of it.
    /// </summary>
    public static R2_AssetT<T>? Load<T>(string? id, R2_AssetLocation location, Action<T>? onComplete, Action<string>? onError = null) where T : class =>
        Api.Load<T>(id, location)?.Set_OnComplete(onComplete).Set_OnError(onError);

    /// <summary>
    /// With four arguments this reaches the static Load, as the instance one takes two. T is
    /// inferred from the type of onComplete.
    /// </summary>
    public static R2_AssetT<T>? Load_Resources<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.Resources, onComplete, onError);

    public static R2_AssetT<T>? Load_StreamingAssets<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.StreamingAssets, onComplete, onError);

    /// <summary>
    /// Both callbacks can be left out, for instance when the request belongs to a group whose
    /// loadedDict is read in the end.
    /// </summary>
    public static R2_AssetT<T>? Load_Web<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.Web, onComplete, onError);

    public static R2_AssetT<T>? Load_AssetBundle<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.AssetBundle, onComplete, onError);

    public static R2_AssetT<T>? Load_Local<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.Local, onComplete, onError);

    public static R2_AssetT<T>? Load_WebCache<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.WebCache, onComplete, onError);

    public static R2_AssetT<T>? Load_UpdatableResources<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.Updatable_Resources, onComplete, onError);

    /// <summary>
    /// As with the other calls, the result can be null, so further setters need a null check first.
    /// </summary>
    public static R2_AssetT<T>? Load_UpdatableStreamingAssets<T>(string? id, Action<T>? onComplete = null, Action<string>? onError = null) where T : class =>
        Load(id, R2_AssetLocation.Updatable_StreamingAsset, onComplete, onError);
}
