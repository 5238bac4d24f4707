using System.Collections;
using Game.Config;
using Game.Services;
using Stage.Device;
using Stage.Nodes;
using Stage.Storage;
using Stage.Web;

namespace Game.Analytics;

/// <summary>Posts single steps of the way into the game to the address in the setting "FunnelUrl". Nothing does so in the running game.</summary>
public static class KQ_Analytics
{
    private const int AnswerMadeNoSense = -101;

    /// <summary>What came of a post.</summary>
    public sealed class ResultData
    {
        public int result_code = -102;
        public string? detail;
        public string? event_name;
    }

    /// <summary>Waits for nothing.</summary>
    public static void LogEventFunnel(string name, Component behaviour) => behaviour.Run(IESendRequested(Settings.Get("FunnelUrl", ""), new Dictionary<string, string>
    {
        ["event_name"] = name,
        ["version"] = GameConsts.VERSION,
        ["advertising_id"] = DeviceIds.Advertising,
        ["device_id"] = DeviceInfo.UniqueId ?? "",
        ["appsflyer_id"] = ConfigManager.Instance.configsFrb?.defaultConfig?.APPSFLYER_PACKAGE_NAME ?? "",
        ["platform"] = "ios",
    }, null));

    /// <summary>Posts a form, and calls back once with what came of it. Without an address nothing happens.</summary>
    public static IEnumerator IESendRequested(string url, IReadOnlyDictionary<string, string> form, Action<ResultData>? act)
    {
        if (url.Length == 0) yield break;
        using var request = WebRequest.PostForm(url, form).Send();
        yield return request;
        if (request.IsNetworkError) LogV2.LogError("Funnel: " + request.Error);
        act?.Invoke(request.IsNetworkError
            ? new ResultData { detail = request.Error }
            : JsonMapper.ReadOr(request.Text, static () => new ResultData { result_code = AnswerMadeNoSense, detail = "The answer is no JSON" }));
    }
}
