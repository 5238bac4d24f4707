using System.Security.Cryptography;
using System.Text;
using Stage.Device;

namespace Game.Content;

/// <summary>Small services of the content client.</summary>
public static class Utils
{
    private const int LongestName = 120;

    /// <summary>Whether there is a way to the address: this machine is always reached, others need a network.</summary>
    public static bool CanReach(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.IsLoopback || Reachability.IsOnline);

    /// <summary>The full path of a file that the client keeps.</summary>
    public static string ToSavablePath(string fileName) => FileUtilities.GetWritablePath(fileName);

    /// <summary>A file name for a text from elsewhere: the same text gives the same name, and none leads to another folder.</summary>
    public static string ToFileName(string text)
    {
        var name = string.Concat(text.Select(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_' or '&' ? letter.ToString() : $"%{(int)letter:X2}"));
        if (name.StartsWith('.')) name = "%2E" + name[1..];
        return name.Length <= LongestName ? name : GetHashSHA(text) + Path.GetExtension(name[^8..]);
    }

    /// <summary>Adds a query to an address; without a value it stays as it is.</summary>
    public static string AddQuery(this string url, string key, string? value) =>
        string.IsNullOrEmpty(value) ? url : $"{url}{(url.Contains('?') ? '&' : '?')}{key}={Uri.EscapeDataString(value)}";

    /// <summary>Scheme and host of an address; empty when it has none.</summary>
    public static string GetCDNInformation(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) ? address.GetLeftPart(UriPartial.Authority) : "";

    /// <summary>The host of an address; empty when it has none.</summary>
    public static string GetHost(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address) ? address.Host : "";

    /// <summary>What follows the last point of a name.</summary>
    public static string GetFileExtension(string path) => path.LastIndexOf('.') is > 0 and var point ? path[(point + 1)..] : "";

    public static string GetHashSHA(string text) => text.Length == 0 ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Calls back into the game, whose faults must not end what the client is doing.</summary>
    public static void InvokeCallback<T>(Action<T>? callback, T data)
    {
        try
        {
            callback?.Invoke(data);
        }
        catch (Exception error)
        {
            Stage.Log.Exception("TroveSDK", error, "Your Game has an error, please check it");
        }
    }
}
