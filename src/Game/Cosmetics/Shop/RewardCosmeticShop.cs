using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Offers a look that the player has earned; accepted, it is put on at once.</summary>
public sealed class RewardCosmeticShop : SVView
{
    private Reward reward = null!;
    private ConfigCosmeticsShopModel? _cosmetic;

    [Template("StateView/Popups/RewardCosmeticShop")]
    private static void Build(Node node) => node.Add<RewardCosmeticShop>(view => view.reward = Reward.Build(node));

    public override void OnSet(object? data)
    {
        base.OnSet(data);
        CosmeticShopEventTracking.LogPopupRewardCosmeticShown();
        if (data is not ConfigCosmeticsShopModel item)
        {
            LogV2.LogError("xxx no cosmetic object");
            return;
        }
        _cosmetic = item;
        reward.Show(item.urlIcon, 0, item.type == ConfigCosmeticsShopModel.TileSet ? "1348" : "1349", OnEquipClicked, "Shop.Wear");
    }

    private void OnEquipClicked()
    {
        CosmeticShopEventTracking.LogPopupRewardCosmeticReceived();
        if (_cosmetic != null) MessageBus.Annouce(MessageBusType.UnlockFreeCosmetic, _cosmetic);
        OnClose();
    }
}
