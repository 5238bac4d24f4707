using Game.App;
using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Gameplay;

/// <summary>What a player wears is what the next song is played in, whatever fails on the way.</summary>
public sealed class LookTests
{
    private static ShopData Wardrobe => PlayerDataService.Instance.GetPlayerData().ShopData;

    [Theory]
    [InlineData(SongTypes.PACK, true, false)]
    [InlineData(SongTypes.PACK, false, false)]
    [InlineData(SongTypes.LEVEL, true, true)]
    [InlineData(SongTypes.LEVEL, false, false)]
    public void A_song_is_played_in_what_the_player_wears_unless_its_pack_has_a_look_or_there_is_no_shop(SongTypes type, bool hasShop, bool isWorn)
    {
        using var rig = new SceneRig();
        Visit(hasShop);
        (Wardrobe.currentTileId, Wardrobe.currentThemeId) = (103, 204);
        var song = SceneRig.Song(1);
        var before = song.Types_S;
        song.Types_S = type;
        try
        {
            rig.Open(song);
        }
        finally
        {
            song.Types_S = before;
        }
        rig.Scene._Cosmetic.IsLoadCosmetic().ShouldBe(isWorn);
        rig.Scene._Cosmetic.ThemeOnStage.ShouldBe(isWorn ? "deep-sea" : "default");
        rig.Scene._Cosmetic.GetTileSet().name.ShouldBe(isWorn ? "Candy" : "DEFAULT");
    }

    [Fact]
    public void A_look_that_cannot_be_loaded_gives_way_to_the_default_and_the_song_starts()
    {
        using var rig = new SceneRig();
        Visit(true);
        ConfigManager.Instance.CosmeticsShop.GetThemeById(203)!.urlData = "../../scores";
        ConfigManager.Instance.CosmeticsShop.GetTileById(104)!.urlData = "gone";
        (Wardrobe.currentTileId, Wardrobe.currentThemeId) = (104, 203);
        rig.Open(SceneRig.Song(1));
        GlobalService.Instance.themeLoadStatus.ShouldBe(false);
        rig.Scene._Cosmetic.ThemeOnStage.ShouldBe("default");
        rig.Start();
    }

    [Fact]
    public void Another_place_can_be_tried_before_the_song_and_the_tiles_stay()
    {
        using var rig = new SceneRig();
        Visit(true);
        (Wardrobe.currentTileId, Wardrobe.currentThemeId) = (106, 201);
        rig.Open(SceneRig.Song(1));
        var shop = rig.Scene.themeShop!;
        shop.Node.IsVisible.ShouldBeTrue();
        shop.themeShopItemsAll[0].themeId.ShouldBe("DEFAULT");
        shop.StartLoadTheme("ORBIT");
        shop.StartLoadTheme("CITY");
        rig.Until(() => shop.CanLoadTheme, "the place");
        rig.Scene._Cosmetic.ThemeOnStage.ShouldBe("orbit");
        rig.Scene._Cosmetic.GetTileSet().name.ShouldBe("Neon");
        rig.Start();
        shop.Node.IsVisible.ShouldBeFalse();
        Wardrobe.currentThemeId.ShouldBe(201);
    }

    [Fact]
    public void The_preview_shows_the_place_chosen_last_however_long_the_one_before_takes()
    {
        using var rig = new SceneRig();
        var place = PreviewThemeShop.Build(Resources2.Api.Node.AddBox("Place"));
        var ready = new TaskCompletionSource();
        SomeMood slow = new(ready.Task), quick = new(Task.CompletedTask);
        place.Run(place.Show(slow));
        place.Run(place.Show(quick));
        rig.Until(() => quick.IsReleased, "the second place");
        ready.SetResult();
        rig.Until(() => slow.IsReleased, "the end of the first");
        (quick.IsPainted, slow.IsPainted).ShouldBe((true, false));
    }

    [Fact]
    public void An_accepted_reward_is_worn_listed_and_kept()
    {
        using var rig = new SceneRig();
        Visit(true, """{"idRewardTile":102}""");
        var panel = Templates.Create(GameConsts.ResourcesPath.SHOP_TAB_PREFAB, Resources2.Api.Node);
        rig.Seconds(0.1);
        ((Game.Ui.Menu.IPanel)panel.Get<UGUI_Shop>()!).OnPanelShown();
        Listed().ShouldNotContain(102);
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.UnlockFreeCosmetic, ConfigManager.Instance.CosmeticsShop.GetTileById(102)));
        Listed().ShouldContain(102);

        PlayerDataService.Instance.LoadPlayerData();
        Wardrobe.currentTileId.ShouldBe(102);
        Wardrobe.GetItemProgress(102)!.progressAmount.ShouldBe(int.MaxValue);
        panel.Destroy();

        IEnumerable<int> Listed() => panel.GetAllBelow<ShopItem>().Where(static cell => !cell.IsDestroyed).Select(static cell => cell.model!.id);
    }

    [Theory]
    [InlineData(100, 0, 1100)]
    [InlineData(99, 99, 0)]
    [InlineData(250, 150, 1100)]
    public void Diamonds_become_coins_once_for_two_fast_taps(int diamonds, int left, int coins)
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        player.AddRuby(diamonds - player.GetRuby());
        player.AddCoin(-player.GetCoin());
        rig.Seconds(1);
        var shop = Templates.Create("StateView/Popups/ShopPopup").Get<ShopPopup>()!;
        shop.OnBuyCoin(1);
        shop.OnBuyCoin(1);
        (player.GetRuby(), player.GetCoin()).ShouldBe((left, coins));
    }

    [Fact]
    public void A_second_tap_does_not_buy_the_pack_that_took_the_place_of_the_first()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        player.AddRuby(500 - player.GetRuby());
        rig.Seconds(1);
        var shop = Templates.Create("StateView/Popups/ShopPopup").Get<ShopPopup>()!;
        var (first, second) = (new ConfigSongPackItem { id = 9001, str_typeP = nameof(TypesPack.DIAMOND), priceDiamond = 20, str_songID = "" }, new ConfigSongPackItem { id = 9002, str_typeP = nameof(TypesPack.DIAMOND), priceDiamond = 20, str_songID = "" });
        shop.Buy(first);
        shop.Buy(second);
        player.GetRuby().ShouldBe(480);
        rig.Seconds(1);
        shop.Buy(second);
        player.GetRuby().ShouldBe(460);
    }

    private static void Visit(bool hasShop, string data = "{}")
    {
        AbtestController.Instance.RemoveAb(ABName.AB_COSMETIC_SHOP);
        AbtestController.Instance.listAllAbtestModel.RemoveAll(static test => test.GetAbName() == ABName.AB_COSMETIC_SHOP);
        ABTestManager.Reset();
        if (hasShop) AbTests.Enter(ABName.AB_COSMETIC_SHOP, data);
    }

    private sealed class SomeMood(Task preparing) : StageMood("#FFFFFF", "#FFFFFF", "#000000", "#000000")
    {
        public bool IsPainted { get; private set; }

        public bool IsReleased { get; private set; }

        public override Task Prepare() => preparing;

        public override void Release() => IsReleased = true;

        public override void Paint(Painter painter, int light) => IsPainted = true;
    }
}
