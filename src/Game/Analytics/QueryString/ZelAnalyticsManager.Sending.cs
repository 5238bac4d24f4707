using System.Collections;

using Stage.Device;
using Stage.Routines;
using Stage.Web;

namespace Game.Analytics.QueryString;

// Requests wait in a line; each is tried until it arrives, or has failed too often.
public partial class ZelAnalyticsManager
{
    private const string CampaignPath = "at/";

    private void Ask(string kind, string json, string more = "")
    {
        if (IsReporting)
            Add($"app_key={QueryJson.Escape(AppKey)}&device_id={QueryJson.Escape(DeviceInfo.UniqueId)}&timestamp={DateTimeOffset.UtcNow.ToUnixTimeSeconds()}&{kind}={QueryJson.Escape(json)}{more}");
    }

    private void Add(string request)
    {
        Requests.Enqueue(request);
        if (_isProcessingConnection) return;
        _isProcessingConnection = true;
        Run(ProcessConnectionQueue());
    }

    private IEnumerator ProcessConnectionQueue()
    {
        for (var retries = 0; Requests.Peek() is { } next;)
        {
            // Campaigns have an address of their own.
            using var request = WebRequest.Get($"{AppHost}/{(next.StartsWith(CampaignPath) ? "" : "i?")}{next}").Send();
            yield return request;
            if (request.Error == null || retries == MaxRetries)
            {
                if (request.Error != null) LogV2.LogWarning($"Request failed after {retries} retries");
                Requests.Dequeue();
                retries = 0;
                yield return Wait.RealSeconds(SecondsBetweenRequests);
            }
            else
            {
                retries++;
                yield return Wait.RealSeconds(SecondsBeforeRetry);
            }
        }
        _isProcessingConnection = false;
    }
}
