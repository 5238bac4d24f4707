namespace Game.Content;

/// <summary>One file that the content service delivered.</summary>
public sealed class DownloadInfo
{
    /// <summary>How long it took in milliseconds; 0 for a file from this device.</summary>
    public int downloadedTime;

    /// <summary>Where it came from.</summary>
    public string url = "";

    public string localPath = "";

    /// <summary>How often that address had to be asked again.</summary>
    public int retries;

    public Content? content;
    public byte[]? bytes;
}
