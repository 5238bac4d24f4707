using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>Tells players who know the game that the line may stand where their thumbs like it, and leads to the setting.</summary>
public sealed class PerfectAreaOnboardingPopup : SVView
{
    public void ButtonGoToSetting_OnClick()
    {
        PerfectAreaEventTracking.LogPerfectZonePopupClick(PerfectAreaEventTracking.Status.setting);
        OnClose();
        SV_Root.Instance.LoadScreen(nameof(PerfectAreaSettingPopup));
    }

    public void ButtonNoThanks_OnClick()
    {
        PerfectAreaEventTracking.LogPerfectZonePopupClick(PerfectAreaEventTracking.Status.close);
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(PerfectAreaOnboardingPopup))]
    private static void Build(Node node) => node.Add<PerfectAreaOnboardingPopup>(popup =>
    {
        var card = Dialog.Build(node, "Line.Title", popup.ButtonNoThanks_OnClick).Say("Line.Offer");
        card.Answer("Line.Offer.Go", popup.ButtonGoToSetting_OnClick);
        card.Answer("Line.Offer.Stay", popup.ButtonNoThanks_OnClick, ButtonLook.Primary);
    });
}
