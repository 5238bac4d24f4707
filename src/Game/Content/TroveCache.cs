using Game.Config;

namespace Game.Content;

/// <summary>The songs of one playlist or artist, as far as its pages have arrived.</summary>
public sealed class TroveCache : List<ConfigSongDataItem>
{
    /// <summary>Asks for the next page; empty before the first and after the last.</summary>
    public string nextPageToken = "";

    public bool isCompleted;

    /// <summary>Songs that came but made no sense.</summary>
    public int failedParseItemCount;

    /// <summary>When the last page came, in seconds since 1970 by the device's clock.</summary>
    public long lastCacheTime;

    /// <summary>What compares with the playlist's own count.</summary>
    public int Total => Count + failedParseItemCount;

    public new void Clear()
    {
        base.Clear();
        nextPageToken = "";
        isCompleted = false;
        failedParseItemCount = 0;
        lastCacheTime = 0;
    }

    /// <summary>Marks it as whole when all songs that the service counts have come.</summary>
    public void CompleteAt(int total)
    {
        if (Total < total) return;
        isCompleted = true;
        nextPageToken = "";
        lastCacheTime = (long)(DateTime.Now - DateTime.UnixEpoch).TotalSeconds;
    }
}
