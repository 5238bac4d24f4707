using Stage.Storage;

namespace Game.Content;

// Songs with their files: from memory or this device where they were kept, else from the service.
public sealed partial class GameService
{
    private const int MostSongsKept = 40, DroppedAtOnce = 10;

    // The newest last.
    private readonly List<SingleSongResponse> songs = [];

    /// <summary>One song with its columns and files.</summary>
    public async Task<SdkResponse<SingleSongResponse>> GetSong(string songId)
    {
        var span = Begin(HoneycombEvents.TROVE_GET_SONG, "content").SetSongId(songId);
        return End(span, await GetSongContent(songId, span));
    }

    /// <summary>Gets a song's file for one use. What may be kept on this device is fetched once.</summary>
    public async Task<SdkResponse<DownloadInfo>> DownloadContent(string slotId, string songId, string contentId, Action<float>? onProgress)
    {
        var span = Begin(HoneycombEvents.TROVE_DOWNLOAD_CONTENT, "content").SetSongId(songId).SetSlotId(slotId).SetDownloadMethod(UseEngineDownloader ? "frames" : "task");
        return End(span, await GetFile(slotId, songId, contentId, onProgress, span));
    }

    /// <summary>Gets a picture of an artist by its address below that of the media. It is fetched anew each time.</summary>
    public async Task<SdkResponse<DownloadInfo>> DownloadArtistImage(string contentUrl, Action<float>? onProgress)
    {
        var span = Begin(HoneycombEvents.TROVE_DOWNLOAD_ARTIST_CONTENT, "content");
        return End(span, await Fetch(contentUrl, span, onProgress));
    }

    private async Task<SdkResponse<SingleSongResponse>> GetSongContent(string songId, Activity span)
    {
        if (!HasAccessKey) return new(ResultCode.InvalidAccessKey, NoKey);
        if (songs.Find(known => known.id == songId) is { } kept) return new(kept);
        var song = await Call<SingleSongResponse>(span, "content", $"/song/{Uri.EscapeDataString(songId)}".AddQuery("language", Language));
        if (song.ResponseCode != HttpResponse.Success) return new(ResultCode.SongNotFound, song.ErrorMessage.Length > 0 ? song.ErrorMessage : "Song does not found");

        songs.RemoveAll(known => known.id == song.id);
        songs.Add(song);
        if (songs.Count >= MostSongsKept) songs.RemoveRange(0, DroppedAtOnce);
        return new(song);
    }

    private async Task<SdkResponse<DownloadInfo>> GetFile(string slotId, string songId, string contentId, Action<float>? onProgress, Activity span)
    {
        var asking = span.CreateChild(HoneycombEvents.TROVE_GET_SONG_CONTENTS);
        var found = await GetSongContent(songId, asking);
        asking.FinishSpan(found.ErrorMessage);
        if (!found.IsSuccess) return await GetWithoutService(slotId, songId, contentId) is { } local ? new(local) : new(found.ResultCode, found.ErrorMessage);
        var song = found.Data;
        if (song.contents.Find(file => file.slot_id == slotId && (contentId.Length == 0 || file.id == contentId)) is not { } content)
            return new(ResultCode.ContentNotFound, "Content does not found for slotId");

        span.SetSongName(song.name).SetFileType(content.file_type).SetDownloadCondition("trove_local");
        if (!song.disable_offline_cache)
        {
            log.SendEvent_GetSongContent_Condition(content.file_type, songId, "", "trove_local");
            if (await GetWithoutService(slotId, songId, contentId) is { } kept)
            {
                kept.content = content;
                Utils.InvokeCallback(onProgress, 1);
                log.SendEvent_GetSongContent_Result(content.file_type, songId, "", isSuccess: true);
                return new(kept);
            }
        }
        span.SetDownloadCondition("trove_remote");
        if (content.content_url.Length == 0) return new(ResultCode.InvalidUrl, "ContentUrl is empty");
        if (song.disable_offline_cache && !Utils.CanReach(MediaBaseUrl)) return new(ResultCode.LicenseOfflineRestriction, "License offline restriction");
        return await Download(song, content, onProgress, span);
    }

    private async Task<SdkResponse<DownloadInfo>> Download(SingleSongResponse song, Content content, Action<float>? onProgress, Activity span)
    {
        // Who looks here plays without asking the service.
        if (!song.disable_offline_cache) SongFiles.UpdateSongIdSlotIdLocalName(song.id, content.slot_id, FileOf(content.content_url), content.id);

        var source = Utils.GetCDNInformation(MediaBaseUrl);
        log.SendEvent_GetSongContent_Condition(content.file_type, song.id, source, "trove_remote");
        log.SendEvent_DownloadContent_Start(content.file_type, song, source);
        var result = await Fetch(content.content_url, span, onProgress);
        log.SendEvent_GetSongContent_Result(content.file_type, song.id, source, result.IsSuccess);
        if (result is { IsSuccess: true, Data: var file })
        {
            file.content = content;
            log.SendEvent_DownloadContent_Success(content.file_type, song, Utils.GetCDNInformation(file.url), file.downloadedTime, file.retries, file.bytes!.Length);
        }
        else log.SendEvent_DownloadContent_Fail(content.file_type, song, source, result.ErrorMessage);
        return result;
    }

    /// <summary>Fetches a file from the service's media, or from their backup, in whichever way the game is told to.</summary>
    private async Task<SdkResponse<DownloadInfo>> Fetch(string contentUrl, Activity span, Action<float>? onProgress)
    {
        var link = MediaBaseUrl + contentUrl;
        var backup = TroveConstant.BACKUP_CDN_DOWNLOAD_BASE_URL is { Length: > 0 } address ? address.TrimEnd('/') + "/" + contentUrl : "";
        var step = span.CreateChild(HoneycombEvents.TROVE_DOWNLOAD_FILE).SetDownloadLink(link);
        var watch = CustomizedStopWatch.StartNew();
        var result = UseEngineDownloader
            ? await EngineWebDownloader.Download(link, FileOf(contentUrl), backup, step, onProgress)
            : await new DownloaderAsync(step, onProgress).DownloadFileAsyncWithRetryAndBackupLink(link, FileOf(contentUrl), backup);
        var milliseconds = watch.EndLife();
        if (result is { IsSuccess: true, Data: var file })
        {
            file.downloadedTime = milliseconds;
            step.SetDownloadCDN(Utils.GetCDNInformation(file.url)).SetCompleteTime(milliseconds, file.bytes!.Length);
        }
        step.FinishSpan(result.ErrorMessage);
        return result;
    }

    /// <summary>Files of several songs may have the same name, in folders of their own.</summary>
    private static string FileOf(string contentUrl) => "content/" + Utils.ToFileName(contentUrl);

    /// <summary>The file as it ships with the game, or as it was kept.</summary>
    private async Task<DownloadInfo?> GetWithoutService(string slotId, string songId, string contentId)
    {
        if (Resources.PathOf($"{TroveConstant.EMBEDDED_MUSIC_FOLDER_NAME}/{Utils.ToFileName(songId)}&{slotId}.raw") is { } shipped)
            return await Load(shipped, "Embed File");
        return SongFiles.GetLocalFileNameBySongIdAndSlotId(songId, slotId, contentId) is { Length: > 0 } name
            ? await Load(Utils.ToSavablePath(name), "LocalCache - NA")
            : null;

        static async Task<DownloadInfo?> Load(string path, string origin) =>
            await Task.Run(() => FileUtilities.LoadFile(path, isAbsolutePath: true)) is { } bytes ? new DownloadInfo { url = origin, localPath = path, bytes = bytes } : null;
    }
}
