using System.Collections;
using Stage.Routines;
using Stage.Web;

namespace Game.Core;

/// <summary>
/// Downloads files by address. One that stands still for too long, or that ends in an error, is tried again;
/// the callback gets the finished request, or null when every try failed.
/// </summary>
public sealed class DownloadFileUtil : MonoSingleton<DownloadFileUtil>
{
    private const float PauseBetweenTries = 2;

    /// <summary>What was fetched before, by address.</summary>
    internal Dictionary<string, WWW> Shared { get; } = [];

    /// <summary>Answers from the shared requests when the address was fetched before, and shares what it fetches.</summary>
    public void OnDownloadFile<T>(string? url, Action<WWW?>? resultCallback, Action<float>? processCallback = null,
        float secondTimeout = 10, int maxRetry = 3, float wait = 0, Action<int, string>? onDownloadError = null)
    {
        if (string.IsNullOrEmpty(url))
            resultCallback?.Invoke(null);
        else
            Run(Download(url, WWW.GetRequestType(typeof(T)), isShared: true, (request, _) => resultCallback?.Invoke(request), processCallback, secondTimeout, maxRetry, wait, onDownloadError));
    }

    /// <inheritdoc cref="OnDownloadFile{T}"/>
    public void OnDownloadFile(string? url, Action<WWW?>? resultCallback, Action<float>? processCallback = null,
        float secondTimeout = 10, int maxRetry = 3, float wait = 0, Action<int, string>? onDownloadError = null) =>
        OnDownloadFile<byte[]>(url, resultCallback, processCallback, secondTimeout, maxRetry, wait, onDownloadError);

    /// <summary>Always asks the server, pauses between tries, and also tells which try it was (from 0).</summary>
    public void OnDownloadFile2<T>(string? url, Action<WWW?, int>? resultCallback, Action<float>? processCallback = null,
        float secondTimeout = 10, int maxRetry = 3, float wait = 0, Action<int, string>? onDownloadError = null)
    {
        if (string.IsNullOrEmpty(url))
            resultCallback?.Invoke(null, 0);
        else
            Run(Download(url, WWW.GetRequestType(typeof(T)), isShared: false, resultCallback, processCallback, secondTimeout, maxRetry, wait, onDownloadError));
    }

    /// <summary>The finished request of that address, if it brought a result.</summary>
    internal WWW? GetShared(string url) => Shared.GetValueOrDefault(url) is { } request && string.IsNullOrEmpty(request.error) ? request : null;

    private IEnumerator Download(string url, WWWType type, bool isShared, Action<WWW?, int>? resultCallback,
        Action<float>? processCallback, float secondTimeout, int maxRetry, float wait, Action<int, string>? onDownloadError)
    {
        if (secondTimeout < 0)
            secondTimeout = 1;

        for (var attempt = 0; attempt <= maxRetry; attempt++)
        {
            if (wait > 0)
                yield return Wait.RealSeconds(wait);

            if (isShared && GetShared(url) is { } finished)
            {
                resultCallback?.Invoke(finished, attempt);
                processCallback?.Invoke(1);
                yield break;
            }

            var request = new WWW(WebRequest.Get(url).WithPatience(secondTimeout), type);
            while (!request.isDone)
            {
                yield return null;
                processCallback?.Invoke(request.progress);
            }

            var error = request.error;
            if (string.IsNullOrEmpty(error))
            {
                if (isShared)
                    Shared[url] = request;

                resultCallback?.Invoke(request, attempt);
                yield break;
            }

            request.Dispose();
            if (attempt == 0)
                onDownloadError?.Invoke(attempt, error == WebRequest.TimedOut ? "timeout" : error);

            wait = isShared ? 0 : PauseBetweenTries;
        }

        resultCallback?.Invoke(null, maxRetry);
    }
}
