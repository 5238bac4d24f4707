using System.Collections;
using System.Diagnostics;
using Stage.Nodes;
using Stage.Storage;
using Stage.Web;

namespace Game.Content;

/// <summary>The other way to fetch a file: frame by frame, with as many tries for the second address, and more time for a file that is past its half.</summary>
public sealed class EngineWebDownloader : Component
{
    private const int TriesPerLink = 3;
    private const double FirstByte = 15, Longest = 45, LooksAgainAt = 43, LongestWhenExtended = 67.5;

    private readonly TaskCompletionSource<SdkResponse<DownloadInfo>> over = new();

    private string url = "", fileName = "", backupLink = "", lastError = "";
    private Action<float>? onProgress;
    private Activity parent = null!;

    /// <param name="backupLink">Asked when the link has failed for good; empty when there is none.</param>
    public static Task<SdkResponse<DownloadInfo>> Download(string link, string fileName, string backupLink, Activity parent, Action<float>? onProgress)
    {
        var downloader = SceneTree.KeptScene.Add(nameof(EngineWebDownloader)).Add<EngineWebDownloader>();
        (downloader.url, downloader.fileName, downloader.backupLink, downloader.parent, downloader.onProgress) = (link, fileName, backupLink, parent, onProgress);
        downloader.Run(downloader.TryDownload());
        return downloader.over.Task;
    }

    protected override void Destroyed() => over.TrySetResult(new(ResultCode.TaskIsCanceled, "The game has ended"));

    private IEnumerator TryDownload()
    {
        (string, string)[] links = [(url, HoneycombEvents.TROVE_ENGINEWEBREQUEST_DOWNLOAD), (backupLink, HoneycombEvents.TROVE_ENGINEWEBREQUEST_DOWNLOAD_BACKUP)];
        foreach (var (link, name) in links)
        {
            for (var tried = 0; link.Length > 0 && tried < TriesPerLink && !over.Task.IsCompleted; tried++)
            {
                var span = parent.CreateChild(name).SetDownloadCDN(Utils.GetCDNInformation(link)).SetDownloadRetryTime(tried);
                yield return Try(link, tried + 1, span);
                span.FinishSpan(over.Task.IsCompleted ? "" : lastError);
            }
        }
        over.TrySetResult(new(ResultCode.DownloadFailure, lastError));
        Node.Destroy();
    }

    private IEnumerator Try(string link, int tries, Activity span)
    {
        using var request = WebRequest.Get(link).WithHeader("Cookie", "bundleID=" + AppFolders.AppName).WithPatience(FirstByte).Send();
        var (began, longest, hasBegun) = (Stopwatch.GetTimestamp(), Longest, false);
        while (!request.IsOver)
        {
            yield return null;
            var passed = Stopwatch.GetElapsedTime(began).TotalSeconds;
            if (!hasBegun && request.BytesReceived > 0)
            {
                hasBegun = true;
                span.SetTimeToFirstByte_Milisec((int)(passed * 1000));
            }
            if (passed > LooksAgainAt && request.Progress > 0.5f) longest = LongestWhenExtended;
            if (passed > longest) request.Abort();
            Utils.InvokeCallback(onProgress, request.Progress);
        }
        if (request.Error != null || request.Bytes is not { Length: > 0 } bytes)
        {
            lastError = $"{(request.IsNetworkError ? "Network" : "Http")} error: {request.Error ?? "The file is empty"}";
            TroveDebug.Warning($"{lastError}, url: {link}");
            yield break;
        }
        var writing = FileService.WriteAsync(fileName, bytes);
        while (!writing.IsCompleted) yield return null;
        if (writing.Result) over.TrySetResult(new(new DownloadInfo { url = link, localPath = Utils.ToSavablePath(fileName), bytes = bytes, retries = tries }));
        else lastError = "The file could not be written";
    }
}
