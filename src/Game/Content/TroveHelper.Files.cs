using Stage.Sound;

namespace Game.Content;

// Files of the service's songs.
public partial class TroveHelper
{
    /// <summary>Knows which files were fetched before.</summary>
    public CacheSongService GetCacheSongData() => Sdk.GetCacheSongData();

    /// <param name="songId">The song's id at the service.</param>
    /// <param name="contentId">One certain file; empty for the song's own.</param>
    /// <param name="onProgress">From 0 to 1.</param>
    public void DownloadMp3(string songId, string contentId, Action<string>? onError, Action<float>? onProgress, Action<DownloadInfo>? onSuccess) =>
        Sdk.DownloadContent(CurrentBGMSlotId, songId, contentId, onError, onSuccess, onProgress);

    public void DownloadPreviewMp3(string songId, string contentId, Action<string>? onError, Action<float>? onProgress, Action<DownloadInfo>? onSuccess) =>
        Sdk.DownloadContent(CurrentPreviewSlotId, songId, contentId, onError, onSuccess, onProgress);

    public void DownloadLevelData(string songId, string contentId, Action<string>? onError, Action<float>? onProgress, Action<DownloadInfo>? onSuccess) =>
        Sdk.DownloadContent(CurrentLevelDataSlotId, songId, contentId, onError, onSuccess, onProgress);

    public void DownloadSongImage(string songId, string contentId, Action<string>? onError, Action<float>? onProgress, Action<DownloadInfo>? onSuccess) =>
        Sdk.DownloadContent(CurrentSongImgSlotId, songId, contentId, onError, onSuccess, onProgress);

    public void DownloadSongCardImage(string songId, string contentId, Action<string>? onError, Action<float>? onProgress, Action<DownloadInfo>? onSuccess) =>
        Sdk.DownloadContent(SlotId("SONG_CARD_BG_SlotID_KQ"), songId, contentId, onError, onSuccess, onProgress);

    /// <summary>Loads a sound file of the service; answers once.</summary>
    public void GetAudioData(string localPath, Action<string> onError, Action<Clip, string> onSuccess)
    {
        if (string.IsNullOrEmpty(localPath)) onError("Null Path");
        else if (localPath.IndexOfAny(Path.GetInvalidPathChars()) >= 0) onError("Path is Invalid " + localPath);
        else Async.Api.Run(ClipFile.Load(localPath, clip => onSuccess(clip, ClipFile.WithPrefix(localPath)), onError));
    }
}
