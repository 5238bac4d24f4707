using System.Collections;
using System.Text;
using Game.Analytics;
using Game.Profile;
using Stage.Storage;
using Stage.Web;

namespace Game.LiveOps;

/// <summary>Tells a push service where this device is to be reached. Without its address in the settings nothing is sent.</summary>
/// <remarks>No desktop hands out such tokens, so the game makes its own, once for each install.</remarks>
public static class PushMessageService
{
    private const string Token = "Firebase_Push", Registered = "PushedFCMToken";

    public static string GetToken => Preferences.GetText(Token);

    public static void Start()
    {
        if (GetToken.Length == 0) Preferences.SetText(Token, Guid.NewGuid().ToString("N"));
        PlayerDataService.Instance.GetPlayerData().Push_id = GetToken;
        if (GetToken != Preferences.GetText(Registered)) Async.Api.Run(SendTokenToServer(GetToken));
    }

    /// <summary>Registers the token; what fails is tried again with the next start.</summary>
    internal static IEnumerator SendTokenToServer(string token)
    {
        var (host, device) = (Settings.Get("PushUrl", ""), AnalyticsHelper.Instance.GetAppsFlyerId());
        if (host.Length == 0 || token.Length == 0 || device.Length == 0) yield break;
        var body = JsonMapper.Write(new Dictionary<string, string> { ["key"] = Settings.Secret("PushKey") ?? "", ["id"] = device, ["token"] = token });
        using var request = WebRequest.Post(host.TrimEnd('/') + "/user", Encoding.UTF8.GetBytes(body), "application/json").Send();
        yield return request.Finished;
        if (request.Error is { } error)
        {
            LogV2.LogError("[Deeplink] error: " + error);
            yield break;
        }
        LogV2.Log("[Deeplink] finish send token to server");
        Preferences.SetText(Registered, token);
    }
}
