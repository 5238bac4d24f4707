using System.Numerics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>The menu's shop of looks: tiles and places, shown as they will be in a song, and worn from the tap on.</summary>
/// <remarks>Looks that are a reward stay out of the lists until the player has accepted them, see <see cref="RewardCosmeticShop"/>.</remarks>
public sealed class UGUI_Shop : Component, IPanel
{
    public const string CURRENCY_FREE = ConfigCosmeticsShopModel.Free, CURRENCY_AD = "ad";

    private const int InRow = 3;
    private const float CellHeight = 360;

    private readonly List<ShopItem> cells = [];
    private Page page = null!;
    private Segments tabs = null!;
    private LookPreview preview = null!;
    private bool isShown;

    private static ShopData data => PlayerDataService.Instance.GetPlayerData().ShopData;

    private static ConfigCosmeticsShop config => ConfigManager.Instance.CosmeticsShop;

    private bool AreTilesShown => tabs.Chosen == 0;

    [Template(GameConsts.ResourcesPath.SHOP_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UGUI_Shop>(shop =>
    {
        shop.page = MenuPanel.Build(panel, MergeSceneType.COSMETIC_SHOP, "Shop.Looks");
        shop.preview = shop.page.AddHead<LookPreview>();
        shop.tabs = shop.page.AddHead<Segments>().Show(_ =>
        {
            shop.Fill();
            shop.page.GoToStart();
        }, "Shop.Tiles", "Shop.Places");
    });

    void IPanel.OnPanelShown()
    {
        isShown = true;
        CosmeticShopEventTracking.LogBottomClickShopTab();
        Fill();
        ShowPreview();
        OfferReward();
    }

    void IPanel.OnPanelHidden() => isShown = false;

    protected override void Created()
    {
        MessageBus.Instance.Subscribe(MessageBusType.UnlockFreeCosmetic, OnUnlockReward);
        MessageBus.Instance.Subscribe(MessageBusType.PlayerDataSyncFinished, OnPlayerDataSync);
    }

    protected override void Destroyed()
    {
        if (!MessageBus.IsInstanceValid()) return;
        MessageBus.Instance.Unsubscribe(MessageBusType.UnlockFreeCosmetic, OnUnlockReward);
        MessageBus.Instance.Unsubscribe(MessageBusType.PlayerDataSyncFinished, OnPlayerDataSync);
    }

    /// <summary>Lists what the player may wear.</summary>
    private void Fill()
    {
        preview.LookAt(AreTilesShown);
        foreach (var row in page.Content.Node.Children.ToArray()) row.Destroy();
        cells.Clear();
        TellOfGuest();
        var items = (AreTilesShown ? config.TileSets : config.Themes).FindAll(data.IsListed);
        for (var i = 0; i < items.Count; i += InRow)
        {
            var row = page.Content.AddColumns(CellHeight);
            foreach (var item in items.Skip(i).Take(InRow)) cells.Add(row.AddPart<ShopItem>().Show(item, IsEquipped(item), () => OnShopItemSelected(item)));
            // The last row's cells are as wide as the others.
            for (var rest = items.Count - i; rest < InRow; rest++) row.AddBox("Free").With<LayoutItem>(static item => item.Preferred = new Vector2(0, -1));
        }
    }

    /// <summary>What the player wears is not to be seen in songs while an event dresses them.</summary>
    private void TellOfGuest()
    {
        if (CosmeticController.Guest is not { } guest) return;
        page.Content.AddPart<Row>().Show("Shop.Guest", "gift", second: Words.Of("Shop.Guest.Text", EventPopupItem.TimeLeft(guest.Until - TimeManager.Instance.GameTime)));
    }

    private void OnShopItemSelected(ConfigCosmeticsShopModel item)
    {
        CosmeticShopEventTracking.LogShopItemPreview(item, data);
        SaveCurrentEquip(item);
        foreach (var cell in cells) cell.SetIconSelectedUI(cell.model == item);
        ShowPreview();
    }

    private static bool IsEquipped(ConfigCosmeticsShopModel item) =>
        item.id == (item.type == ConfigCosmeticsShopModel.TileSet ? data.currentTileId : data.currentThemeId);

    private static void SaveCurrentEquip(ConfigCosmeticsShopModel item)
    {
        if (item.type == ConfigCosmeticsShopModel.TileSet) data.currentTileId = item.id;
        else if (item.type == ConfigCosmeticsShopModel.Theme) data.currentThemeId = item.id;
        PlayerDataService.Instance.GetPlayerData().NeedSave();
        PlayerDataService.Instance.Save();
    }

    private void ShowPreview()
    {
        if (isShown) preview.Show(config.GetThemeById(data.currentThemeId)?.urlPreview ?? "default", config.GetTileById(data.currentTileId)?.urlPreview ?? "default");
    }

    /// <summary>The player accepted a reward: it is listed, worn and shown.</summary>
    private void OnUnlockReward(Message message)
    {
        if (message.data is not ConfigCosmeticsShopModel { currencyType: CURRENCY_FREE } item) return;
        data.ForceFullUnlock(item.id);
        SaveCurrentEquip(item);
        tabs.Mark(item.type == ConfigCosmeticsShopModel.TileSet ? 0 : 1);
        Fill();
        ShowPreview();
        MessageBus.Annouce(MessageBusType.EquipRewardCosmetic);
        PlayerDataService.Instance.ForceSave(true);
    }

    /// <summary>One at a time, the tiles first; closed without an answer, it comes again with the next visit.</summary>
    private static void OfferReward()
    {
        var test = ABTestManager.Instance.CosmeticShop;
        if (config.GetTileById(test.idRewardTile) is { } tiles && !data.IsUnlocked(tiles)) Offer(tiles);
        else if (config.GetThemeById(test.idRewardTheme) is { } theme && !data.IsUnlocked(theme)) Offer(theme);

        static void Offer(ConfigCosmeticsShopModel item) => SV_Root.Instance.LoadPopup(nameof(RewardCosmeticShop), item);
    }

    private void OnPlayerDataSync(Message message)
    {
        if (!isShown) return;
        Fill();
        ShowPreview();
    }
}
