using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Music;
using Game.Profile;
using Stage.Routines;

namespace Game.Ads;

/// <summary>Videos that the player chooses to watch for a reward.</summary>
/// <remarks>
/// Whoever offers one subscribes to its messages and calls <see cref="ShowRewardedVideoAds"/>. After a video that was seen to
/// its end the reward's own message goes out and then <see cref="MessageBusType.VideoAdsRewarded"/>; without one,
/// <see cref="MessageBusType.ShowRewardFail"/> or <see cref="MessageBusType.ShowRewardTimeOut"/>. Every close is followed by
/// <see cref="MessageBusType.RewardClose"/>. One video runs at a time: other requests are ignored until it has ended.
/// </remarks>
public sealed partial class AdHelper : MonoSingleton<AdHelper>
{
    public const string SOTDBannerPlacement = "sotd_banner";

    /// <summary>The messages of a video that ended without its reward.</summary>
    public static readonly MessageBusType[] Failures = [MessageBusType.ShowRewardTimeOut, MessageBusType.ShowRewardFail, MessageBusType.RewardClose];

    private const string ClickNumber = "pref_videoads_click_counter";

    private VideoRequest request = new(TypeReward.Ruby, "");
    private Routine? routineTimeOutAds;

    /// <summary>A video was asked for and has not ended yet.</summary>
    private bool isClicked;

    /// <summary>The player is still told if the video fails.</summary>
    private bool isAllowShowReward;

    /// <summary>There was no video at the last attempt.</summary>
    private bool isRetryAllShowRewardAdsError;

    /// <summary>The video that runs or ran last.</summary>
    public VideoRequest Request => request;

    public TypeReward typeReward => request.Type;

    public string rewardVideoPlacementId => request.PlacementId;

    /// <summary>Its reward as analytics call it; none before the first.</summary>
    public string? CurrentVideoAdReward { get; private set; }

    /// <summary>The song that a video was last offered for, by its two ids.</summary>
    public (int id, string troveID) songIdToUnlock { get; private set; } = (0, "");

    private static bool UsesWaitingPopup => AbtestController.Instance.GetOptionAb(ABName.AB_WAITING_ADS_POPUP) >= 0;

    public TypeReward GetTypeReward() => typeReward;

    /// <param name="fromScene">Only tells readers of the caller where it stands.</param>
    /// <param name="placementId">The offer's name, one of <see cref="GameConsts.PlacementId"/>.</param>
    /// <param name="song">The song that the reward concerns, if any.</param>
    /// <param name="selectTheme">Offered while a look for the song was chosen.</param>
    public void ShowRewardedVideoAds(TypeReward type, string fromScene, string placementId, ConfigSongDataItem? song = null, bool selectTheme = false) =>
        Ask(new VideoRequest(type, placementId) { Song = song, IsThemeOffer = selectTheme });

    /// <returns>Whether the video was accepted.</returns>
    private bool Ask(VideoRequest wanted)
    {
        CountClick(wanted.PlacementId);
        if (isClicked) return false;
        if (wanted.Type == TypeReward.Ruby && DiamondVideos.IsLimited && DiamondVideos.Left < 1)
        {
            Tell("529");
            MessageBus.Annouce(MessageBusType.ShowRewardFail);
            return false;
        }

        request = wanted;
        CurrentVideoAdReward = wanted.Label;
        GlobalService.Instance.rewardedSongData = wanted.Song;
        ConfigABThemeSelection.EventFromTheme = wanted.IsThemeOffer ? wanted.PlacementId : "";
        PlaySongPreviewManager.Instance.StopPreview();
        Logger.Info("ShowRewardedVideoAds:" + wanted.Type);
        (isClicked, isAllowShowReward, isRetryAllShowRewardAdsError) = (true, true, false);
        routineTimeOutAds?.Stop();
        routineTimeOutAds = Run(TimeOutVideoReward());
        ShowVideoRewardAdsProgress();
        return true;
    }

    private static void CountClick(string placementId)
    {
        var section = PlayerDataService.Instance.DiscoverySection;
        AnalyticsHelper.LogEventWithNumber("videoads_click", ClickNumber, GameConsts.LOG_VIDEOADS_CLICK_LIST,
            "from", placementId, "category", section.Length > 0 ? section : null);
    }

    private static void Tell(string message)
    {
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopup, new MessageBoxDataModel
        {
            message = Localization.Get(message),
            messageYes = Localization.Get("254"),
            needBackBtn = true,
            OnYesButtonClicked = static () => { },
        });
    }
}
