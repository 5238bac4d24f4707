using System.Collections;

namespace Game.App;

/// <summary>Gets an asset from one kind of place. It ends with either <see cref="Data"/> or <see cref="Error"/> set.</summary>
internal abstract class R2_Loader(R2_Asset asset, string basePath)
{
    protected R2_Asset asset { get; } = asset;

    protected string basePath { get; } = basePath;

    public object? Data { get; protected set; }

    public string? Error { get; protected set; }

    /// <summary>The bytes as they were fetched, for a local copy.</summary>
    public virtual byte[]? Bytes => null;

    public abstract IEnumerator Load();

    protected string Address => R2_Address.IsAbsolute(asset.assetId) ? asset.assetId : basePath + asset.assetId;

    /// <summary>Notes where it looks.</summary>
    protected void Begin(string loaderName, R2_AssetLocation place, string address)
    {
        asset.url = address;
        asset.log?.Start(loaderName, place, address);
    }

    /// <summary>Decodes on a worker thread, and waits for that.</summary>
    protected IEnumerator Decode(Func<object> work)
    {
        var decoding = new R2_AsyncOperation<object>(work);
        yield return decoding;
        (Data, Error) = (decoding.Result, decoding.Error);
    }
}
