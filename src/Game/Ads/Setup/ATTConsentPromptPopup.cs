using Game.Analytics;
using Game.Kit;
using Stage.Nodes;

namespace Game.Ads;

/// <summary>Explains why the platform is about to ask whether the player may be followed.</summary>
public sealed class ATTConsentPromptPopup : MessagePopup
{
    public override void OnSet(object? data)
    {
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("pre_idfa_popup_shown", "order_number", IDFAHelper.Shown);
        base.OnSet(data);
    }

    [Template("StateView/Popups/ATTConsentPromptPopup")]
    private static void Build(Node node) => node.Add<ATTConsentPromptPopup>(static popup => popup.Lay());
}
