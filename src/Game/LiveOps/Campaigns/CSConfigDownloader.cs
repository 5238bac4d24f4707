using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Game.Config;
using Game.Services;
using Stage.Web;

namespace Game.LiveOps;

/// <summary>
/// Fetches the files of campaigns, reminders and parties, and keeps them: a changed one needs another address. Relative addresses
/// are those of the content host or, without one, of the game's own server. "{year}" in an address is the current one, for what
/// comes again each year.
/// </summary>
public static class CSConfigDownloader
{
    private const string Folder = "LiveFiles", Year = "{year}";

    /// <param name="take">Given the text of each file that is to be had, in the order in which they arrive. Says whether it makes sense: what does not, such as the error page of a server, is not kept.</param>
    /// <param name="ended">Told once for each address, whatever came of it.</param>
    public static void DownloadConfig(IEnumerable<string>? configUrls, Predicate<string> take, Action? ended = null)
    {
        foreach (var url in configUrls ?? []) Async.Api.Run(Fetch(url.Replace(Year, TimeManager.Instance.GameTime.Year.ToString()), take, ended));
    }

    /// <summary>Its name comes from the whole address, so that no two share a file and none leaves the folder.</summary>
    internal static string FileOf(string url) => $"{Folder}/{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url)))[..32]}.json";

    private static IEnumerator Fetch(string url, Predicate<string> take, Action? ended)
    {
        var file = FileOf(url);
        if (FileUtilities.LoadFile(file) is not { Length: > 0 } kept || !IsTaken(Encoding.UTF8.GetString(kept), take))
        {
            var address = ContentDelivery.Url(url);
            if (!address.Contains("://"))
            {
                var own = OwnServer.Address();
                yield return own;
                address = own.Result + address;
            }
            if (address.Contains("://"))
            {
                using var request = WebRequest.Get(address).Send();
                yield return request.Finished;
                if (request.Error is { } error) LogV2.LogError($"[CSConfigDownloader] DownloadConfig url: {url} - error: {error}");
                else if (IsTaken(request.Text, take)) FileUtilities.SaveFile(Encoding.UTF8.GetBytes(request.Text), file);
            }
        }
        ended?.Invoke();
    }

    private static bool IsTaken(string text, Predicate<string> take)
    {
        var isTaken = false;
        Stage.Frame.Fault.Guard(null, () => isTaken = take(text));
        return isTaken;
    }
}
