using Game.Charts.OwnMusic;
using Stage.Sound;

namespace Game.Content;

/// <summary>The game's side of the content service: finds and loads the files of its songs.</summary>
public partial class TroveHelper
{
    private static TroveHelper? instance;
    private CacheSongService? cacheSong;

    public static TroveHelper Instance => instance ??= new TroveHelper();

    public string CurrentLevelDataSlotId { get; private set; } = "level_data";

    /// <summary>A single file of the slot; empty for the slot's own.</summary>
    public string CurrentLevelDataContentId { get; private set; } = "";

    public string CurrentBGMSlotId { get; private set; } = "bgm";

    public string CurrentBGMContentId { get; private set; } = "";

    public CacheSongService GetCacheSongData() => cacheSong ??= new CacheSongService();

    public void DownloadLevelData(string songId, string contentId, Action<string> onError, Action<float> onProgress, Action<DownloadInfo> onSuccess) =>
        DownloadContent(songId, CurrentLevelDataSlotId, contentId, onError, onProgress, onSuccess);

    public void DownloadMp3(string songId, string contentId, Action<string> onError, Action<float> onProgress, Action<DownloadInfo> onSuccess) =>
        DownloadContent(songId, CurrentBGMSlotId, contentId, onError, onProgress, onSuccess);

    /// <summary>Loads a sound file of the service; answers once.</summary>
    public void GetAudioData(string localPath, Action<string> onError, Action<Clip, string> onSuccess)
    {
        if (string.IsNullOrEmpty(localPath)) onError("Null Path");
        else if (localPath.IndexOfAny(Path.GetInvalidPathChars()) >= 0) onError("Path is Invalid " + localPath);
        else Async.Api.Run(AudioNoteGenerator.ILoadAudioClip(localPath, clip => onSuccess(clip, AudioNoteGenerator.WithPrefix(localPath)), onError));
    }

    /// <summary>No service is connected, so each request ends in an error and the caller takes its other road.</summary>
    private static void DownloadContent(string songId, string slotId, string contentId, Action<string> onError, Action<float> onProgress, Action<DownloadInfo> onSuccess) =>
        onError($"No content service delivers {slotId} of {songId}");
}
