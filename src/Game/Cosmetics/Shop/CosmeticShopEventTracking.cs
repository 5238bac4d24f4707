using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.Cosmetics;

/// <summary>Reports what happens in the cosmetic shop.</summary>
public static class CosmeticShopEventTracking
{
    public static void LogShopItemPreview(ConfigCosmeticsShopModel item, ShopData data) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate("item_preview", new Dictionary<string, object?>
        {
            ["cosmetic_id"] = item.id,
            ["unlock_cost"] = item.amount,
            ["unlock_progress"] = (float)(data.GetItemProgress(item.id)?.progressAmount ?? 0),
        });

    /// <summary>The player comes to the shop.</summary>
    public static void LogBottomClickShopTab() => AnalyticsHelper.Instance.LogBottomClickWithAccum("shop");

    public static void LogPopupRewardCosmeticShown() => AnalyticsHelper.Instance.LogNormal("cosmetic_reward_popup_shown");

    public static void LogPopupRewardCosmeticReceived() => AnalyticsHelper.Instance.LogNormal("cosmetic_reward_popup_received");
}
