using System.Collections;
using Stage.Storage;
using Stage.Web;

namespace Game.Config;

/// <summary>Asks a service where the region's configuration is. Its address and key are the settings "ConfigAddressUrl" and "ConfigAddressKey".</summary>
public static class ConfigUrlHelper
{
    private static bool waitingRequest;
    private static bool requested;

    public static Action<bool, ConfigUrl>? OnRequestConfigCompleted;

    /// <summary>The last answer; until there is one, where it usually is.</summary>
    public static ConfigUrl configUrl { get; private set; } = new();

    /// <summary>There is no answer yet, or a newer one is on its way.</summary>
    public static bool ShouldWaitRequest => !requested || waitingRequest;

    /// <summary>Takes the answer of an earlier run.</summary>
    public static void Init() => configUrl = JsonMapper.ReadOr(Preferences.GetText(PreferenceKeys.ConfigurationAddress), static () => configUrl);

    /// <summary>Asks once a run; the callback hears of the answer, a known one too.</summary>
    public static void RequestConfig()
    {
        if (requested) OnRequestConfigCompleted?.Invoke(true, configUrl);
        else if (!waitingRequest) Async.Api.Run(Request());
    }

    private static IEnumerator Request()
    {
        waitingRequest = true;
        var package = Uri.EscapeDataString(new DefaultConfig().APPSFLYER_PACKAGE_NAME);
        using var request = WebRequest.Get($"{Settings.Get("ConfigAddressUrl", "")}/configUrl?package={package}&platform=android&version={GameConsts.VERSION}")
            .WithHeader("access-key", Settings.Secret("ConfigAddressKey") ?? "").Send();
        yield return request;

        waitingRequest = false;
        if (request.Error == null && JsonMapper.ReadOr<ConfigUrl?>(request.Text, static () => null) is { } answer)
        {
            configUrl = answer;
            requested = true;
            Preferences.SetText(PreferenceKeys.ConfigurationAddress, request.Text);
            Preferences.Flush();
        }
        OnRequestConfigCompleted?.Invoke(requested, configUrl);
    }
}
