using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Where diamonds become coins and songs, and a video becomes diamonds. Everything here is earned by playing.</summary>
/// <remarks>Whoever finds the player short of something leads here with a notice, see <see cref="OpenShopData"/>.</remarks>
public sealed class ShopPopup : SVView
{
    private static readonly string[] packages = ["small", "medium", "large"];

    /// <summary>
    /// Real seconds in which a second tap on a price is taken for the same one. It holds for all of them: what is sold leaves
    /// the list, and the next price is under the finger.
    /// </summary>
    private const double SameTap = 0.5;

    private double lastPaid = double.NegativeInfinity;

    /// <summary>What the player had when the list was made: its prices say what can be paid.</summary>
    private (int Coins, int Diamonds) filledFor;

    private Page page = null!;
    private CurrencyChip coins = null!, diamonds = null!;

    /// <summary>None as long as no song is for sale.</summary>
    private Segments? tabs;
    private SongControllerInShop songs = null!;

    private static PlayerDataService Player => PlayerDataService.Instance;

    private static List<int> Prices => ConfigManager.Instance.configsFrb?.coins_exchange_prices ?? [];

    private static List<int> Coins => ConfigManager.Instance.configs?.coins_exchange_values ?? [];

    [Template("StateView/Popups/ShopPopup")]
    private static void Build(Node node) => node.Add<ShopPopup>(shop =>
    {
        shop.page = Page.Build(node, back: () => shop.OnClose());
        shop.songs = node.Add<SongControllerInShop>();
        var balances = shop.page.Header.Box.AddBox("Balances").FillRight(420, Space.Page);
        balances.With<HorizontalLayout>(static line => (line.Spacing, line.Align) = (Space.BetweenCards + 16, Anchor.Right));
        shop.coins = balances.AddPart<CurrencyChip>("Coins").Show("items/coin", Player.GetCoin());
        shop.diamonds = balances.AddPart<CurrencyChip>("Diamonds").Show("items/diamond", Player.GetRuby());
    });

    public override void OnSet(object? data)
    {
        base.OnSet(data);
        if (tabs == null && SongControllerInShop.ForSale.Count > 0) tabs = page.AddHead<Segments>().Show(_ => Fill(), "Shop.Currencies", "Shop.Songs");
        if (data != null) tabs?.Mark(0);
        if (data is OpenShopData { notify.Length: > 0 } request)
            Toast.Show(Words.Ready(request.notify), request.type == ShopItemType.Coin ? "items/coin" : "items/diamond");
        Fill();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.CoinChanged, OnBalance);
        this.Hear(MessageBusType.DiamondChanged, OnBalance);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // What was tried here is not to go on elsewhere.
        if (tabs is { Chosen: 1 } && PlaySongPreviewManager.IsInstanceValid()) PlaySongPreviewManager.Instance.Reset();
    }

    /// <summary>A purchase has filled the list itself, before the bus tells of it.</summary>
    private void OnBalance(Message message)
    {
        if (filledFor != (Player.GetCoin(), Player.GetRuby())) Fill();
    }

    private void Fill()
    {
        filledFor = (Player.GetCoin(), Player.GetRuby());
        foreach (var row in page.Content.Node.Children.ToArray()) row.Destroy();
        coins.CountTo(filledFor.Coins);
        diamonds.CountTo(filledFor.Diamonds);
        if (tabs is not { Chosen: 1 }) ListCurrencies();
        else songs.ShowIn(page.Content, Sell);
    }

    private void ListCurrencies()
    {
        if (UseCurrencyWithConfig.IsRemoveCurrency) return;
        page.Content.AddPart<Section>().Show("Shop.Diamonds");
        page.Content.AddPart<Row>().Show(Words.Of("Shop.DiamondsFor", ConfigManager.Instance.configsFrb?.videoAdsRewardRuby ?? 0), "items/diamond",
                second: DiamondVideos.IsLimited ? Words.Of("Shop.VideosLeft", DiamondVideos.Left, DiamondVideos.Limit) : "Shop.ForVideo")
            .Price().ShowVideo(ShowVideoAds, "Shop.Watch");
        page.Content.AddPart<Section>().Show("Shop.Coins");
        for (var i = 0; i < Math.Min(Prices.Count, Coins.Count); i++)
        {
            var index = i;
            page.Content.AddPart<Row>().Show(Words.Of("Shop.CoinsFor", Coins[i].ToString("N0")), "items/coin")
                .Price().Show("items/diamond", Prices[i], Player.GetRuby(), () => OnBuyCoin(index), () => OnBuyCoin(index));
        }
        ListPacks();
    }

    /// <summary>A tap on a pack lets the player try it.</summary>
    private void ListPacks()
    {
        var packs = SongPackSale.Offers.ToArray();
        if (packs.Length > 0) page.Content.AddPart<Section>().Show("Shop.Packs");
        foreach (var pack in packs)
        {
            page.Content.AddPart<Row>().Show(Words.Plain(pack.ShownName), Parts.CoverOf(pack.coverimage), second: "Shop.Try")
                .OnClick(() => SongPackSale.Try(pack, "shop")).Price().Show("items/diamond", pack.priceDiamond, Player.GetRuby(), () => Buy(pack), () => Buy(pack));
        }
    }

    internal void Buy(ConfigSongPackItem pack) => Sell(() =>
    {
        if (!SongPackSale.Buy(pack, "shop_offer")) return false;
        SceneManager.Instance.OpenPopup(Scenes.MessageBuyNewSongPopup, pack);
        return true;
    });

    /// <param name="buy">Returns whether something was bought.</param>
    private void Sell(Func<bool> buy)
    {
        if (Time.RealNow < lastPaid + SameTap || !buy()) return;
        lastPaid = Time.RealNow;
        Fill();
    }

    /// <summary>Takes exactly what it checked; a second tap pays anew or not at all.</summary>
    internal void OnBuyCoin(int index)
    {
        if (index < 0 || index >= Prices.Count || index >= Coins.Count)
        {
            LogV2.LogError("OnBuyCoin err");
            return;
        }
        Sell(() =>
        {
            if (!Player.TrySpendRuby(Prices[index]))
            {
                OpenShopData.Lacks(ShopItemType.Diamond);
                return false;
            }
            Player.AddCoin(Coins[index]);
            AudioEffectManager.Instance.PlayRubyEffect();
            if (index < packages.Length) AnalyticsHelper.Instance.LogNormalAnalytic("Coin_exchange_Diamond", "Package", packages[index]);
            return true;
        });
    }

    private static void ShowVideoAds() => AdHelper.Instance.ShowRewardedVideoAds(TypeReward.Ruby, "BuyDiamondPopUp", GameConsts.PlacementId.DIAMOND_SHOP);
}
