using Game.App;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Stage.Nodes;

namespace Game.Tests.Results;

public sealed class GiftTests
{
    [Fact]
    public void Most_boxes_hold_a_diamond_and_a_gift_holds_one_song_at_most()
    {
        ConfigSongDataItem[] songs = [new() { id = 7 }, new() { id = 8 }];
        var draws = new Queue<int>([29, 30, 90, 1, 91]);
        var gift = BoxReward.Open(4, songs, _ => draws.Dequeue());
        (gift.diamondReward, gift.idSongReward).ShouldBe((3, 8));
        BoxReward.Open(3, [], static below => below - 1).songReward.ShouldBeNull();
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 10)]
    public void A_gift_is_given_once_however_its_pop_up_closes(bool isDoubled, int diamonds)
    {
        using var rig = new SceneRig();
        AbTests.Enter(ABName.AB_WATCH_RW_TO_X2_GIFT, """{"diamondReward": 5, "idSongReward": 0}""");
        Counter.bonusTileHit = 3;
        var before = PlayerDataService.Instance.GetRuby();
        SceneManager.Instance.OpenPopup(Scenes.BoxEventCollecting);
        rig.Seconds(0.5);
        var popup = SceneTree.Find<BoxCollectController>()!;
        if (isDoubled) MessageBus.Annouce(MessageBusType.X2GiftBox);
        else popup.OnBoxTap();
        rig.Seconds(0.5);
        popup.OnClaimBoxTap();
        popup.OnClaimBoxTap();
        rig.Seconds(0.5);
        PlayerDataService.Instance.GetRuby().ShouldBe(before + diamonds);
    }

    [Fact]
    public void A_song_out_of_a_box_counts_as_unlocked_like_any_other()
    {
        using var rig = new SceneRig();
        var song = ConfigManager.Instance.configSongData!.records.First(static song => !PlayerDataService.Instance.IsSongPurchased(song));
        AbTests.Enter(ABName.AB_WATCH_RW_TO_X2_GIFT, $$"""{"idSongReward": {{song.id}}}""");
        List<string> unlocked = [];
        ProfileChanges.SongUnlocked += unlocked.Add;
        try
        {
            SceneManager.Instance.OpenPopup(Scenes.BoxEventCollecting);
            rig.Seconds(0.5);
            var popup = SceneTree.Find<BoxCollectController>()!;
            popup.OnBoxTap();
            popup.OnClaimBoxTap();
            unlocked.ShouldBe([song.IdToString]);
        }
        finally
        {
            ProfileChanges.SongUnlocked -= unlocked.Add;
        }
    }

    [Fact]
    public void A_song_that_reaches_levels_brings_their_gifts_one_at_a_time()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        player.GetPlayerData().Level = 3;
        var (coins, diamonds) = (player.GetCoin(), player.GetRuby());
        LevelGift.Give().ShouldBeTrue();
        (player.GetCoin() > coins, player.GetRuby()).ShouldBe((true, diamonds));
        SceneTree.Find<GotReward>(hidden: false)!.OnKeyBack();
        rig.Seconds(0.5);
        LevelGift.Give().ShouldBeTrue();
        player.GetRuby().ShouldBeGreaterThan(diamonds);
        LevelGift.Give().ShouldBeFalse();
    }
}
