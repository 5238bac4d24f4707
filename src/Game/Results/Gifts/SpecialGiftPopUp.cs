using Game.Ads;
using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.Results;

/// <summary>A handful of diamonds for a video, for players who have nearly none.</summary>
public sealed class SpecialGiftPopUp : VideoOffer
{
    public override void OnSet(object? data)
    {
        Card.Say("Diamonds.Few.Text", "Diamonds.Few");
        ShowRewards(("items/diamond", $"+{ConfigManager.Instance.configsFrb?.videoAdsSpecialGiftRuby ?? 5}"));
    }

    public void GetitTap()
    {
        ResultSceneController.CheckAndSentEvent("special_gift");
        Watch(TypeReward.SpecialGiftRuby, "Popup gift", "diamond_giftpopup");
    }

    [Template(InfoPrefabs.path + nameof(Scenes.GiftPopUp))]
    private static void Build(Node node) => node.Add<SpecialGiftPopUp>(popup => popup.Lay(popup.GetitTap));
}
