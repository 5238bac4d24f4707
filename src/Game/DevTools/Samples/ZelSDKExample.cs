/*
 * Gives developers buttons for the passport, event gateway, analytics, adverts and remote values,
 * and gathers the answers in one list of messages. Shown looks up the two services and subscribes
 * to their events, so messages can also arrive without a press. Draw prints the list and then the
 * buttons. To show an advert the panel hides itself, listens to the reports, and opens again when
 * the advert closes or fails. Fetched values are kept, and single ones can be read from them by
 * key and type.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;
using Game.Ads;
using Game.Config;
using Game.Services;
using Stage.Device;
using Stage.Routines;

namespace Game.DevTools;

/// <summary>Asks the outside services, and shows what they answer and report.</summary>
public sealed class ZelSDKExample : ToolPanel
{
    /// <summary>
    /// Positions in the list of type names below, since the choice in DrawValues yields an index.
    /// Both must keep the same order.
    /// </summary>
    private const int Text = 0, Number = 1, Flag = 2;
    private const string Firebase = "Firebase Analytics", RemoteConfig = "Firebase Remote Config";

    private static readonly string[] valueTypes = ["Text", "Number", "Flag"];

    private readonly List<string> messages = [];
    private IZelPassport? zelPassport;
    private IEventGateway? eg;
    private JsonObject values = [];
    private string inputKey = "";
    private int valueType;
    private bool hasNews;

    public override string Title => "Services";

    public override void Shown()
    {
        // Asks again at each showing until the service is there, and subscribes only at that
        // moment. Opening the panel again therefore does not double the messages.
        if (zelPassport == null && (zelPassport = ZelSDK.GetService<IZelPassport>()) != null)
        {
            zelPassport.OnInitComplete += (_, error) => Report("ZelPassport", zelPassport.IsInitialized, error);
            zelPassport.OnChanged += (id, _) => AddMessage("[ZelPassport] update zel_id: " + id);
        }
        if (eg == null && (eg = ZelSDK.GetService<IEventGateway>()) != null) eg.OnInitComplete += (_, error) => Report("EventGateway", eg.IsInitialized, error);
    }

    public override void Draw(Gui gui)
    {
        foreach (var message in messages) gui.Text(message, isRich: true);
        // Jumps down only after a new message, so one can otherwise scroll back in peace. Buttons
        // further down add their messages after this point, and those are shown in the next Draw.
        if (hasNews) gui.GoToEnd();
        hasNews = false;
        gui.Foot();
        gui.Columns(4);
        if (zelPassport != null)
        {
            if (gui.Button("Passport?")) Report("ZelPassport", zelPassport.IsInitialized);
            if (gui.Button("Start it")) Async.Api.Run(TestZelPassport(zelPassport));
            if (gui.Button("Device id")) AddMessage("[ZelPassport] zel_device_id: " + zelPassport.ZEL_DEVICE_ID);
            if (gui.Button("Player id")) AddMessage("[ZelPassport] zel_id: " + zelPassport.ZEL_ID);
        }
        if (eg != null)
        {
            if (gui.Button("Gateway?")) Report("EG", eg.IsInitialized);
            if (gui.Button("Send an event")) SendEvent(eg);
        }
        DrawKit(gui);
        if (gui.Button("Clear")) messages.Clear();
        DrawValues(gui);
    }

    /// <summary>
    /// Goes on in the four columns that Draw has set up.
    /// </summary>
    private void DrawKit(Gui gui)
    {
        if (gui.Button("Analytics?")) Report(Firebase, ZelGDK.isReady);
        if (gui.Button("Send an event"))
        {
            ZelGDK.Analytics.LogEvent("Test ZelSDK");
            AddMessage($"[{Firebase}] sent a test event");
        }
        if (gui.Button("Install id")) AddMessage("[Appsflyer] Appflyer Id: " + OutsideServices.Attribution.InstallId);
        if (gui.Button("Videos?")) Report("IS", OutsideServices.Videos.IsRewardedVideoAvailable);
        if (gui.Button("Show a video")) Show(AdHelper.Instance.GMIronVideoAds);
        if (gui.Button("Show a full page")) Show(ShowFullPage);
        // Returns at once. The answer comes later through OnFetched, and until then DrawValues
        // reads the older values.
        if (gui.Button("Fetch values")) Async.Api.Run(RemoteValues.Fetch(OnFetched));
    }

    private void DrawValues(Gui gui)
    {
        gui.Columns(3);
        gui.Wide(2).Field("Key of a value", ref inputKey);
        gui.Choice("Type", ref valueType, valueTypes);
        if (!gui.Button("Get value")) return;
        inputKey = inputKey.Trim();
        // An empty result counts as not found, so a published text that is empty gets the red
        // message too.
        if (inputKey.Length == 0) AddMessage($"[{RemoteConfig}] Please input key", "yellow");
        else if (Read(values, inputKey, valueType) is { Length: > 0 } value) AddMessage($"[{RemoteConfig}] {inputKey} : {value}");
        else AddMessage($"[{RemoteConfig}] {inputKey} : not found or has error", "red");
    }

    /// <returns>Empty where there is none of that type; a flag that nobody published is off.</returns>
    internal static string Read(JsonObject values, string key, int type)
    {
        // A missing key becomes empty text, which each type below then treats in its own way.
        var text = values[key]?.ToString() ?? "";
        // As a number "1.50" gives "1.5" and "abc" gives nothing, with a point as decimal sign on
        // any device. As a flag "true" gives "True", while "yes" or a missing key gives "False".
        return type switch
        {
            Text => text,
            Number => double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number.ToString(CultureInfo.InvariantCulture) : "",
            Flag => $"{bool.TryParse(text, out var isOn) && isOn}",
            _ => "",
        };
    }

    private void OnFetched(JsonObject? fetched)
    {
        AddMessage($"[{RemoteConfig}] Fetch {(fetched != null ? "successfully" : "failed")}");
        // A failed fetch keeps the values of the last good one.
        values = fetched ?? values;
    }

    /// <summary>The panel makes room for it, and comes back.</summary>
    private void Show(Action show)
    {
        GMPanel.Instance.ShowGM(false);
        // Taken off before it is added, so that reports are heard once even if an earlier advert
        // never reported its end. It must happen before the advert starts, or early reports would
        // be lost.
        OutsideServices.Videos.Reported -= HearAd;
        OutsideServices.Videos.Reported += HearAd;
        show();
    }

    private void ShowFullPage()
    {
        // If the page is refused, the failure is reported from here. Without that the panel would
        // stay hidden, as HearAd is what brings it back.
        if (!AdHelper.Instance.GMIronAds()) HearAd(AdType.Interstitial, AdReport.ShowFailed);
    }

    private void HearAd(AdType type, AdReport report)
    {
        var isPage = type == AdType.Interstitial;
        // The prefix and the ending make one name: a closed full page gives "[IS] full_ads_close",
        // a rewarded video "[IS] video_ads_earn". A failure is spelled differently for the two
        // kinds.
        AddMessage((isPage ? "[IS] full_ads_" : "[IS] video_ads_") + report switch
        {
            AdReport.Opened => "open",
            AdReport.Rewarded => "earn",
            AdReport.Clicked => "click",
            AdReport.ShowFailed => isPage ? "show_fail" : "show_failed",
            AdReport.Closed => "close",
            _ => "show_succeed",
        });
        // Opening, reward and click come while the advert may still be up, so the panel stays away
        // and goes on listening.
        if (report is not (AdReport.Closed or AdReport.ShowFailed)) return;
        OutsideServices.Videos.Reported -= HearAd;
        GMPanel.Instance.Open(this);
    }

    /// <summary>Starts the passport as the game does, and tells the log who plays.</summary>
    private static IEnumerator TestZelPassport(IZelPassport passport)
    {
        passport.Init();
        // Looks again until the passport is ready, with no time limit. The id is read only after
        // that.
        yield return Wait.Until(() => passport.IsInitialized);
        LogV2.Log(passport.ZEL_ID);
    }

    private void SendEvent(IEventGateway gateway)
    {
        // Sample values, except for the connection, which tells the present state of the device.
        gateway.LogEvent("song_impression", new Dictionary<string, object>
        {
            ["song_id"] = "1", ["song_name"] = "Dance Monkey", ["song_mode"] = "normal", ["song_order"] = 0, ["song_unlock_type"] = "default", ["song_play_type"] = "home",
            ["connection"] = Reachability.IsOnline ? "true" : "false", ["location"] = "home", ["accumulated_count"] = 1,
        });
        AddMessage("[EG] send a test event");
    }

    private void Report(string name, bool isInitialized, string? error = null)
    {
        AddMessage($"[{name}] initialized: {isInitialized}");
        // A second line, in red, is added only if there is an error text.
        if (!string.IsNullOrEmpty(error)) AddMessage($"[{name}]: {error}", "red");
    }

    private void AddMessage(string text, string? colour = null)
    {
        // The colour is written as markup, which works because Draw prints the messages as rich
        // text.
        messages.Add(colour == null ? text : $"<color={colour}>{text}</color>");
        hasNews = true;
    }
}
