using System.Diagnostics;
using Stage.Storage;
using Stage.Web;

namespace Game.Content;

/// <summary>Fetches one file into the game's folder, with several tries and a second address. A broken transfer leaves nothing behind.</summary>
public sealed class DownloaderAsync(Activity parent, Action<float>? onProgress)
{
    private const int Tries = 3, TriesOfBackup = 2;
    private const int MillisecondsBetweenReports = 50;

    /// <summary>Seconds within which a server begins to answer, and goes on.</summary>
    private const double SilencePerTry = 10;

    private static readonly TimeSpan longestTry = TimeSpan.FromSeconds(45);

    /// <param name="backupLink">Asked when the link has failed for good; empty when there is none.</param>
    public async Task<SdkResponse<DownloadInfo>> DownloadFileAsyncWithRetryAndBackupLink(string link, string fileName, string backupLink)
    {
        var result = await DownloadFileAsyncWithRetry(link, fileName, HoneycombEvents.TROVE_WEBCLIENT_DOWNLOAD, Tries);
        if (result.IsSuccess || backupLink.Length == 0 || result.ResultCode == ResultCode.DownloadFullDisk) return result;
        TroveDebug.Log($"Retry download on backup link, reason: {result.ErrorMessage}");
        return await DownloadFileAsyncWithRetry(backupLink, fileName, HoneycombEvents.TROVE_WEBCLIENT_DOWNLOAD_BACKUP, TriesOfBackup, repeatsBefore: 1);
    }

    private async Task<SdkResponse<DownloadInfo>> DownloadFileAsyncWithRetry(string link, string fileName, string name, int tries, int repeatsBefore = 0)
    {
        for (var tried = 1; ; tried++)
        {
            var span = parent.CreateChild(name).SetDownloadCDN(Utils.GetCDNInformation(link)).SetDownloadRetryTime(tried - 1 + repeatsBefore);
            var result = await Try(link, fileName, tried - 1 + repeatsBefore, span);
            span.FinishSpan(result.ErrorMessage);
            if (result.IsSuccess || tried == tries || result.ResultCode == ResultCode.DownloadFullDisk) return result;
            TroveDebug.Log($"Retrying download because of error: {result.ErrorMessage}");
        }
    }

    private async Task<SdkResponse<DownloadInfo>> Try(string link, string fileName, int retries, Activity span)
    {
        using var request = WebRequest.Get(link).WithHeader("Cookie", "bundleID=" + AppFolders.AppName).WithPatience(SilencePerTry).Send();
        var (began, hasBegun) = (Stopwatch.GetTimestamp(), false);
        while (await Task.WhenAny(request.Finished, Task.Delay(MillisecondsBetweenReports)) != request.Finished)
        {
            if (!hasBegun && request.BytesReceived > 0)
            {
                hasBegun = true;
                span.SetTimeToFirstByte_Milisec((int)Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            }
            Utils.InvokeCallback(onProgress, request.Progress);
            if (Stopwatch.GetElapsedTime(began) > longestTry) return new(ResultCode.DownloadTimeOut, "Download request is timeout");
        }
        if (request.Error == WebRequest.TimedOut) return new(ResultCode.DownloadTimeOut, "Download request is timeout");
        if (request.Error != null || request.Bytes is not { Length: > 0 } bytes) return new(ResultCode.DownloadFailure, request.Error ?? "The file is empty");
        if (!await FileService.WriteAsync(fileName, bytes)) return new(ResultCode.DownloadFullDisk, "The file could not be written");
        Utils.InvokeCallback(onProgress, 1);
        return new(new DownloadInfo { url = link, localPath = Utils.ToSavablePath(fileName), bytes = bytes, retries = retries });
    }
}
