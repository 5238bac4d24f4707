using Stage.Nodes;

namespace Game.App;

/// <summary>Fetches a whole bundle ahead of its use.</summary>
public sealed class LoadABScene : Component
{
    public string link { get; set; } = "";

    /// <summary>Keeps the bundle for the next who asks.</summary>
    public bool cacheInMemory { get; set; }

    public void StaLoadrt() => LoadABImage.Request<AssetBundle>(link, cacheInMemory, static _ => { });
}
