using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>A strip of places above the start tile. A tap puts one behind the lanes, for this song only.</summary>
public class ThemeShop : Component
{
    /// <summary>The place behind the lanes, in capitals; told with every report of the song.</summary>
    public static string themeSelected { get; private set; } = "";

    /// <summary>Places of seasons and events. They can't be worn, but any song may be played in them.</summary>
    private static readonly string[] themesToUnlock = ["XMAS", "INDEPENDENCEDAY", "ROCKCONCERT", "SUMMER"];

    public TileStart? startTile;

    private readonly List<ThemeShopItem> cells = [];
    private CosmeticController cosmetics = null!;
    private GamePlayCore engine = null!;
    private Box strip = null!;
    private bool waitingLoadingTheme;

    /// <summary>In the order of the strip, the one that was there first at its head.</summary>
    public List<ThemeShopItemData> themeShopItemsAll { get; } = [];

    public bool CanLoadTheme => !waitingLoadingTheme;

    public static ThemeShop Build(Node root, int order, CosmeticController cosmetics, GamePlayCore engine) => new Node("Places", root) { IsOn = false }.Add<ThemeShop>(shop =>
    {
        (shop.cosmetics, shop.engine) = (cosmetics, engine);
        shop.Node.Add<Canvas>().Order = order;
        var place = shop.Node.AddBox("Strip").PlaceMiddle(Anchor.Middle, 0, -110, 1080, 140);
        var scroll = place.With<ScrollView>(static view => (view.Horizontal, view.Vertical) = (true, false));
        shop.strip = scroll.Content;
        scroll.Content.With<HorizontalLayout>(static line => (line.Spacing, line.Padding) = (12, new Border(42, 0, 42, 0)));
        scroll.Content.With<FitToContent>(static fit => (fit.Width, fit.Height) = (true, false));
    });

    public void Hide() => Node.IsOn = false;

    protected override void Enabled()
    {
        if (startTile != null) startTile.Node.IsOn = false;
        themeSelected = cosmetics.ThemeOnStage.ToUpperInvariant();
        if (themeShopItemsAll.Count == 0) List();
        Refresh();
    }

    private void List()
    {
        var data = PlayerDataService.Instance.GetPlayerData().ShopData;
        var places = ConfigManager.Instance.CosmeticsShop.Themes.FindAll(data.IsListed);
        themeShopItemsAll.AddRange(places.Select(static item => new ThemeShopItemData(item.urlData.ToUpperInvariant(), item.urlIcon))
            .Concat(themesToUnlock.Select(static id => new ThemeShopItemData(id, "cosmetics/theme-" + id.ToLowerInvariant()))).OrderByDescending(static item => item.themeId == themeSelected));
        foreach (var item in themeShopItemsAll) cells.Add(strip.AddPart<ThemeShopItem>().Show(item, OnThemeSelected));
    }

    private void Refresh()
    {
        foreach (var cell in cells) cell.UpdateState(cell.data!.themeId == themeSelected);
    }

    private void OnThemeSelected(ThemeShopItemData item)
    {
        if (item.themeId != themeSelected) StartLoadTheme(item.themeId);
    }

    /// <summary>One loads at a time.</summary>
    public void StartLoadTheme(string themeId)
    {
        if (!CanLoadTheme || themeShopItemsAll.Find(item => item.themeId == themeId) is not { } item) return;
        item.isLoading = waitingLoadingTheme = true;
        Refresh();
        cosmetics.StartLoadThemeFromShop(themeId, Finish, Fail, null);

        void Finish(ThemeLoader loader)
        {
            item.isLoading = waitingLoadingTheme = false;
            // The song has begun; it keeps its place.
            if (engine.isPlaying || IsDestroyed) return;
            cosmetics.ApplyThemesByThemeLoader(loader, themeId);
            // What was really loaded: a place that fails gives way to the default.
            themeSelected = cosmetics.ThemeOnStage.ToUpperInvariant();
            Refresh();
            Report(themeSelected == themeId);
        }

        void Fail(ThemeLoader loader)
        {
            item.isLoading = waitingLoadingTheme = false;
            Refresh();
            Report(false);
        }

        void Report(bool isLoaded) =>
            AnalyticsHelper.Instance.LogThemePreviewEvent(themeId, themeShopItemsAll.IndexOf(item) + 1, "free", "action_phase", isLoaded);
    }
}
