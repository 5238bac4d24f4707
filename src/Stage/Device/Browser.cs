using System.ComponentModel;
using System.Diagnostics;

namespace Stage.Device;

/// <summary>Opens addresses in the player's own browser.</summary>
public static class Browser
{
    /// <summary>Opens an http or https address and nothing else: any other kind could start programs or open files.</summary>
    public static bool Open(string? url)
    {
        if (!IsWebAddress(url))
        {
            Log.Warning("device", $"Not a web address: {url}");
            return false;
        }

        try
        {
            using var browser = Process.Start(new ProcessStartInfo(new Uri(url!).AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Exception("device", e, $"Opening {url}");
            return false;
        }
    }

    public static bool IsWebAddress(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);
}
