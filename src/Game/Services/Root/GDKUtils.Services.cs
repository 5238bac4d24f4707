using System.Collections;
using System.Text.RegularExpressions;
using Stage.Web;

namespace Game.Services;

// Short ways to texts on the web, and to texts made from a template.
public static partial class GDKUtils
{
    public static void DownloadURL(string url, Action<string?> onComplete, Action<string>? onError = null) =>
        StartKitRoutine(RequestRoutine(url, onComplete, onError));

    /// <summary>Calls back with the text; with none, after the error, when it could not be fetched.</summary>
    public static IEnumerator RequestRoutine(string url, Action<string?> onComplete, Action<string>? onError)
    {
        using var request = WebRequest.Get(url).Send();
        yield return request;
        if (request.Error is { } error)
        {
            LogDownloadError(url, error);
            SafeInvoke(onError, error);
        }
        SafeInvoke(onComplete, request.Error == null ? request.Text : null);
    }

    /// <summary>Whether the text could come from a template whose places are written {0}, {1} and so on.</summary>
    public static bool IsFromTemplate(string formattedString, string template)
    {
        var at = 0;
        foreach (var segment in Placeholder().Split(template))
        {
            var found = formattedString.IndexOf(segment, at, StringComparison.Ordinal);
            if (found < 0)
                return false;
            at = found + segment.Length;
        }
        return true;
    }

    private static void LogDownloadError(string url, string error) => GDKDebug.LogWarning($"Download error <{url}>\n{error}");

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Placeholder();
}
