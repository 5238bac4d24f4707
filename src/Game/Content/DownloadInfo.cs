namespace Game.Content;

/// <summary>One file that the content service delivered.</summary>
public sealed class DownloadInfo
{
    /// <summary>How long it took; 0 for a file from the cache.</summary>
    public int downloadedTime;
    public string url = "";
    public string localPath = "";
    public bool loadFromCache;
    public byte[]? bytes;
}
