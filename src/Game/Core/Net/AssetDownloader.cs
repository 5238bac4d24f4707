using System.Collections;
using Stage.Web;

namespace Game.Core;

/// <summary>Downloads one file by address. It is given up when nothing arrives for too long, however slow it may be.</summary>
public sealed partial class AssetDownloader : MonoSingleton<AssetDownloader>
{
    /// <summary>The request is released once <paramref name="finished"/> returns, so read it there.</summary>
    public void DownloadAsset<T>(string url, Action<float>? progress, Action<string>? fail, Action<WWW>? finished, float timeout) =>
        Run(Download(new WWW(WebRequest.Get(url).WithPatience(timeout), WWW.GetRequestType(typeof(T))), progress, fail, finished));

    /// <summary>Hands over the plain request.</summary>
    public void DownloadAssetWebRequest(string url, Action<float>? progress, Action<string>? fail, Action<WebRequest>? finished, float timeout)
    {
        var request = WebRequest.Get(url).WithPatience(timeout);
        Run(Download(new WWW(request, WWWType.Bytes), progress, fail, _ => finished?.Invoke(request)));
    }

    private static IEnumerator Download(WWW request, Action<float>? progress, Action<string>? fail, Action<WWW>? finished)
    {
        using (request)
        {
            while (!request.isDone)
            {
                progress?.Invoke(request.progress);
                yield return null;
            }

            if (request.error is { } error)
                fail?.Invoke(error);
            else
                finished?.Invoke(request);
        }
    }
}
