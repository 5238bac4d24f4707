using Game.App;
using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.LiveOps;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Tests.Cosmetics;

public sealed class ShopTests
{
    [Fact]
    public void A_pack_is_paid_once_and_opens_its_songs_which_are_counted_until_they_are_played()
    {
        using var rig = new SceneRig();
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
        rig.Until(static () => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
        var player = PlayerDataService.Instance.GetPlayerData();
        player.ruby = 1000;
        var pack = SongPackSale.Offers.First();
        SongPackSale.ClosedSongs(pack).ShouldNotBeEmpty();

        SceneManager.Instance.OpenPopup(Scenes.ShopPopup);
        rig.Until(static () => SceneTree.Find<ShopPopup>(hidden: false) != null, "the shop");
        var shop = SceneTree.Find<ShopPopup>()!;
        shop.Buy(pack);
        shop.Buy(pack);
        rig.Seconds(1);

        player.ruby.ShouldBe(1000 - pack.priceDiamond);
        SongPackSale.ClosedSongs(pack).ShouldBeEmpty();
        SongPackSale.Offers.ShouldNotContain(pack);
        NotificationsManager.Instance.CountNotifi(NotificationType.G1_playSong).ShouldBe(pack.SongIDs.Count);
        SceneTree.Find<MessageBuyNewSongPopup>(hidden: false).ShouldNotBeNull().ClickOk();
        rig.Until(static () => SceneTree.Find<MergeSceneUI_3>()!.controlContentScene.CurrentSceneType == MergeSceneType.DISCOVERY, "the songs");
    }
}
