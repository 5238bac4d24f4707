using System.Globalization;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Ads;

// What a video brings that was seen to its end.
public partial class AdHelper
{
    /// <summary>Since when experience counts twice, in ticks of the server's clock.</summary>
    public const string DoubleExperience = "CACHE_DOUBLE_EXP_MAR1";

    /// <summary>Gives what the player was promised, once, and tells everybody.</summary>
    private void RewardFinishVideoAd()
    {
        if (request.IsGranted) return;
        request.IsGranted = true;
        Grant(request);
        MessageBus.Annouce(MessageBusType.VideoAdsRewarded, request.Type);
    }

    private static void Grant(VideoRequest video)
    {
        var player = PlayerDataService.Instance;
        var remote = ConfigManager.Instance.configsFrb;
        switch (video.Type)
        {
            case TypeReward.Ruby:
                AddDiamonds(DiamondsOf(video));
                if (DiamondVideos.Use()) MessageBus.Annouce(MessageBusType.RewardRubyCount);
                break;
            case TypeReward.SpecialGiftRuby:
                AddDiamonds(remote?.videoAdsSpecialGiftRuby ?? 0);
                break;
            case TypeReward.RubyOnceTime:
                AddDiamonds(ConfigManager.Instance.configs?.videoAdsRewardRubyLimitTime ?? 0);
                break;
            case TypeReward.DubbleCoin:
                player.AddCoin((int)((remote?.coinPerTile ?? 0) * (Counter.pefect + Counter.good + Counter.bad)) + 1);
                break;
            case TypeReward.DailyReward:
                player.UpdateStateDailyRewardAds(true);
                player.AddRuby(remote?.DailyAdOfferReward.ElementAtOrDefault(0) ?? 0);
                player.AddCoin(remote?.DailyAdOfferReward.ElementAtOrDefault(1) ?? 0);
                break;
            case TypeReward.DoubleExp:
                AnalyticsHelper.Instance.LogNormalAnalytic("1st_VideoAdspopup_show");
                Preferences.SetText(DoubleExperience, GlobalService.Instance.GetCurrentUTCTime().Ticks.ToString(CultureInfo.InvariantCulture));
                break;
            case TypeReward.UnlockSong when player.IsSongPurchased(video.SongId.ToString(CultureInfo.InvariantCulture)):
                break;
            default:
                if (MessageOf(video) is var (message, data) && message != MessageBusType.NONE) MessageBus.Annouce(message, data);
                break;
        }
    }

    /// <summary>Rewards that the offering screen gives, by the message that asks it to.</summary>
    private static (MessageBusType Message, object? Data) MessageOf(VideoRequest video) => video.Type switch
    {
        TypeReward.UnlockSong => (MessageBusType.UnlockSongWithVideo, video.SongId),
        TypeReward.ContinueGame => (MessageBusType.RewardForContinueGame, null),
        TypeReward.AbLevelReward => (MessageBusType.ClaimLevelReward, null),
        TypeReward.AbTrialSong => (MessageBusType.TrialSong, video.TrialSongId),
        TypeReward.WatchRewardAdsToPlayEndless => (MessageBusType.WatchRewardAdsToPlayEndless, video.SongId),
        TypeReward.X2GiftBox => (MessageBusType.X2GiftBox, null),
        TypeReward.UnlockSelectionThemeV2 => (MessageBusType.UnlockSelectionThemeV2, video.Theme),
        TypeReward.RoomPasswordDay => (MessageBusType.RoomPasswordDay, null),
        TypeReward.SongChangeDay => (MessageBusType.SongChangeDay, null),
        TypeReward.ShopItem_Tile or TypeReward.ShopItem_Background => (MessageBusType.ShopItem, null),
        TypeReward.unlock_theme => (MessageBusType.UnlockTheme, null),
        TypeReward.avatar_unlock => (MessageBusType.UnlockAvatar, null),
        _ => default,
    };

    /// <summary>An offer with a name pays what the local configuration says, one without what the remote one does.</summary>
    private static int DiamondsOf(VideoRequest video) => video.PlacementId.Length > 0
        ? ConfigManager.Instance.configs is { videoAdsRewardRuby: not 0 and var local } ? local : 5
        : ConfigManager.Instance.configsFrb is { videoAdsRewardRuby: not 0 and var remote } ? remote : 10;

    private static void AddDiamonds(int amount)
    {
        PlayerDataService.Instance.AddRuby(amount);
        LogActionService.Instance.logRubyReceive(amount, RubyReceiveType.From_Video_Rewarded);
    }
}
