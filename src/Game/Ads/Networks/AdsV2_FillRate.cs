using System.Globalization;
using System.Text;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ads;

/// <summary>Writes how many of the interstitials that were asked for were shown, in all and by network. For developers.</summary>
public sealed class AdsV2_FillRate : Component
{
    private readonly Dictionary<string, int> successMap = [];
    private int showCount, successCount;

    public Label? fillRateUI { get; set; }

    protected override void Enabled()
    {
        AdsV2.eventHook += HandleTrackingEvent;
        UpdateText();
    }

    protected override void Disabled() => AdsV2.eventHook -= HandleTrackingEvent;

    private void HandleTrackingEvent(AdsEvent evt)
    {
        if (evt.type == AdsEventType.INTER_SHOW_CALLED) showCount++;
        else if (evt.type != AdsEventType.INTER_SHOW_SUCCESS) return;
        else
        {
            successCount++;
            successMap[evt.adsNetworkId ?? ""] = successMap.GetValueOrDefault(evt.adsNetworkId ?? "") + 1;
        }
        UpdateText();
    }

    private void UpdateText()
    {
        if (fillRateUI == null || showCount < 1) return;
        var text = new StringBuilder($"FillRate: {successCount}/{showCount} : {Share(successCount)}%\n");
        foreach (var (network, count) in successMap) text.Append($"{network} {count} : {Share(count)}%\n");
        fillRateUI.Text = text.ToString();
    }

    private string Share(int count) => (MathF.Round(count * 10000f / showCount) / 100).ToString(CultureInfo.InvariantCulture);
}
