namespace Game.Services;

/// <summary>Finds out, at the next start, that the program ended in the middle of a video.</summary>
public sealed class ForceQuitMonitor
{
    private const string EVENT_NAME = "force_quit";

    private ForceQuitData data = new();

    public ForceQuitMonitor() => ZelGDK.Analytics.OnEventSent += OnEventSent;

    /// <summary>Reports what the run before left behind, once.</summary>
    public void Init()
    {
        data = new ForceQuitData().LoadJsonFromFile();
        if (data.adsEvent is not { reason.Length: > 0 } pending)
            return;
        ZelGDK.Analytics.LogEvent(EVENT_NAME, new Dictionary<string, object> { ["reason"] = pending.reason, ["detail"] = pending.detail });
        SetPending(null);
    }

    private void OnEventSent(string name, Dictionary<string, object> parameters)
    {
        switch (name)
        {
            case "videoads_show_called":
                SetPending(new AdsEvent { reason = "watch_videoads" });
                break;
            case "fullads_show_called":
                SetPending(new AdsEvent { reason = "watch_fullads" });
                break;
            case "ad_impression":
                AddDetail(parameters);
                break;
            case "videoads_show_notready" or "videoads_show_failed" or "videoads_finish" or "videoads_closed"
                or "fullads_show_notready" or "fullads_show_failed" or "fullads_finish":
                if (data.adsEvent != null)
                    SetPending(null);
                break;
        }
    }

    private void AddDetail(Dictionary<string, object> parameters)
    {
        if (data.adsEvent is not { } pending || Text("ad_format") is "rewarded_video" or "interstitial")
            return;
        pending.detail = JsonUtils.DictionaryToJson(new Dictionary<string, string> { ["ad_source"] = Text("ad_source"), ["ad_unit_name"] = Text("ad_unit_name") });
        SetPending(pending);

        string Text(string key) => parameters.TryGetValue(key, out var value) ? $"{value}".Trim().ToLowerInvariant() : "";
    }

    /// <summary>Whatever changes is saved at once: the program may end at any moment.</summary>
    private void SetPending(AdsEvent? pending)
    {
        data.adsEvent = pending;
        data.SaveJsonToFile();
    }

    /// <summary>The show that was in progress when it was last written.</summary>
    public sealed class ForceQuitData : IJsonFile
    {
        public AdsEvent? adsEvent;
    }

    public sealed class AdsEvent
    {
        public string reason = "";
        public string detail = "";
    }
}
