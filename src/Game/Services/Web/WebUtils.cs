using System.Collections;
using Stage.Device;
using Stage.Routines;
using Stage.Storage;
using Stage.Web;

namespace Game.Services;

/// <summary>Whether there is internet behind the network.</summary>
public static class WebUtils
{
    private const int TooManyRequests = 429;
    private const double Patience = 10;

    /// <summary>Whether there is a network at all; a test says so itself.</summary>
    internal static Func<bool> HasNetwork { get; set; } = static () => Reachability.IsOnline;

    public static void CheckInternetConnection(Action<bool> hasInternet) => GDKUtils.StartKitRoutine(CheckInternet(hasInternet));

    /// <summary>
    /// Asks the address in the setting "InternetCheckUrl", which answers with nothing. Without one nobody is asked, and a network
    /// counts as internet.
    /// </summary>
    public static IEnumerator CheckInternet(Action<bool>? hasInternet)
    {
        if (Settings.Get("InternetCheckUrl") is not { Length: > 0 } address)
        {
            hasInternet?.Invoke(HasNetwork());
            yield break;
        }
        using var request = WebRequest.Get(address).Send();
        yield return Wait.Until(() => request.IsOver, Patience);
        hasInternet?.Invoke(request is { IsOver: true, Error: null } || request.Status == TooManyRequests);
    }
}
