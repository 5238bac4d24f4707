namespace Game.Content;

// What is known of the service's songs for the catalogue in force.
public partial class TroveHelper
{
    /// <summary>The slot of previews.</summary>
    public string CurrentPreviewSlotId { get; private set; } = "preview";

    public void DownloadPreviewMp3(string songId, string contentId, Action<string> onError, Action<float> onProgress, Action<DownloadInfo> onSuccess) =>
        DownloadContent(songId, CurrentPreviewSlotId, contentId, onError, onProgress, onSuccess);

    /// <summary>Forgets all of it, as another catalogue takes over.</summary>
    public void ClearTroveState()
    {
        cacheSong?.ClearMappingCache();
        cacheSong = null;
    }
}
