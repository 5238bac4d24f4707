using Game.Ads;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Tests.Ads;

public sealed class RewardTests : VideoStage
{
    [Fact]
    public void A_day_brings_five_videos_for_diamonds()
    {
        for (var i = 0; i < 5; i++)
        {
            AskForDiamonds();
            Watch();
            Take().ShouldBe(["RewardRubyCount", "VideoAdsRewarded Ruby", "RewardClose"]);
        }
        Player.Ruby.ShouldBe(25);

        AskForDiamonds();
        Take().ShouldBe(["ShowRewardFail"]);
        (Player.Ruby, Shown, SV_Root.Instance.IsOpen(nameof(Scenes.MessageBoxPopup))).ShouldBe((25, 5, true));

        // The same day of another month is another day.
        Device.Ahead = new DateTime(2026, 2, 1) - new DateTime(2026, 1, 1);
        AskForDiamonds();
        Watch();
        Player.Ruby.ShouldBe(30);
    }

    public static TheoryData<TypeReward, string, int, int> Rewards => new()
    {
        { TypeReward.Life, "", 0, 0 },
        { TypeReward.GachaKey, "", 0, 0 },
        { TypeReward.ContinueGame, "RewardForContinueGame", 0, 0 },
        { TypeReward.DubbleCoin, "", 0, 8 },
        { TypeReward.DoubleExp, "", 0, 0 },
        { TypeReward.SpecialGiftRuby, "", 5, 0 },
        { TypeReward.DailyReward, "", 5, 500 },
        { TypeReward.AbLevelReward, "ClaimLevelReward", 0, 0 },
        { TypeReward.SongPlayCheckPoint, "", 0, 0 },
        { TypeReward.ImportSong, "", 0, 0 },
        { TypeReward.X2GiftBox, "X2GiftBox", 0, 0 },
        { TypeReward.RubyOnceTime, "", 50, 0 },
        { TypeReward.RoomPasswordDay, "RoomPasswordDay", 0, 0 },
        { TypeReward.SongChangeDay, "SongChangeDay", 0, 0 },
        { TypeReward.ShopItem_Tile, "ShopItem", 0, 0 },
        { TypeReward.ShopItem_Background, "ShopItem", 0, 0 },
        { TypeReward.unlock_theme, "UnlockTheme", 0, 0 },
        { TypeReward.avatar_unlock, "UnlockAvatar", 0, 0 },
    };

    [Theory]
    [MemberData(nameof(Rewards))]
    public void Each_reward_is_given_once_and_told(TypeReward type, string message, int diamonds, int coins)
    {
        (Counter.pefect, Counter.great, Counter.good, Counter.bad) = (10, 4, 3, 1);
        var (diamondsBefore, coinsBefore) = (Player.Ruby, Player.Coin);
        Videos.ShowRewardedVideoAds(type, "test", "test");
        Watch();
        Take().ShouldBe([.. message.Length > 0 ? [message] : Array.Empty<string>(), $"VideoAdsRewarded {type}", "RewardClose"]);
        (Player.Ruby - diamondsBefore, Player.Coin - coinsBefore).ShouldBe((diamonds, coins));
        Counter.Clear();
    }

    [Fact]
    public void Songs_and_looks_come_with_their_names()
    {
        Videos.UnlockSongsWithVideo(new ConfigSongDataItem { id = 7, troveID = "seven" }, "test", AdHelper.SOTDBannerPlacement);
        Watch();
        Take()[0].ShouldBe("UnlockSongWithVideo 7");
        (Videos.songIdToUnlock, Hub.isWatchAdSOTD).ShouldBe(((7, "seven"), true));

        // An offer that knows only a number is not to unlock the song before.
        Videos.UnlockSongsWithVideo(8, "test");
        Watch();
        Take()[0].ShouldBe("UnlockSongWithVideo 8");
        (Videos.songIdToUnlock, Hub.isWatchAdSOTD).ShouldBe(((8, ""), false));

        Videos.TrialSongWithVideo("nine", "Album");
        Watch();
        Take()[0].ShouldBe("TrialSong nine");
        Videos.WatchAdsSelectionThemeV2("aurora", "test", "test");
        Watch();
        Take()[0].ShouldBe("UnlockSelectionThemeV2 aurora");
        Videos.WatchRewardAdsToPlayEndless(10, "test", "test");
        Watch();
        Take()[0].ShouldBe("WatchRewardAdsToPlayEndless 10");
    }

    [Fact]
    public void What_is_asked_for_during_a_video_changes_nothing_about_it()
    {
        AskForDiamonds();
        Stage.Frames(5);
        Videos.UnlockSongsWithVideo(9, "test");
        Videos.ShowRewardedVideoAds(TypeReward.RubyOnceTime, "test", "test");
        Watch();
        Take().ShouldBe(["RewardRubyCount", "VideoAdsRewarded Ruby", "RewardClose"]);
        (Player.Ruby, Shown, Videos.songIdToUnlock).ShouldBe((5, 1, (0, "")));
    }

    [Fact]
    public void Whoever_leaves_early_gets_nothing_and_may_try_again()
    {
        AskForDiamonds();
        Watch(toTheEnd: false);
        Take().ShouldBe(["RewardClose"]);
        Player.Ruby.ShouldBe(0);
        AskForDiamonds();
        Watch();
        Player.Ruby.ShouldBe(5);
    }

    [Fact]
    public void A_video_that_fails_is_told_once_and_blocks_no_other()
    {
        Game.Services.HouseVideos.Screen = null;
        AskForDiamonds();
        Take().ShouldBe(["ShowRewardFail"]);
        Stage.Seconds(10);
        Take().ShouldBeEmpty();
        Game.Services.HouseVideos.Screen = this;
        AskForDiamonds();
        Watch();
        Player.Ruby.ShouldBe(5);
    }

    [Fact]
    public void Whoever_waits_for_a_video_may_give_it_up()
    {
        SceneManager.Instance.OpenPopup(Scenes.WaitingAdsPopup);
        Stage.Seconds(1);
        SceneTree.Find<WaitingAdsPopup>()!.OnKeyBack();
        Take().ShouldBe(["ShowRewardFail"]);
        Stage.Seconds(1);
        SV_Root.Instance.IsOpen(nameof(Scenes.WaitingAdsPopup)).ShouldBeFalse();
    }

    private static void AskForDiamonds() => Videos.ShowRewardedVideoAds(TypeReward.Ruby, "test", GameConsts.PlacementId.DIAMOND_SHOP);
}
