namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>
    /// Videos that earn the player something, and full pages between screens. One show at a time; each ends with exactly one result.
    /// For the game's thread only.
    /// </summary>
    public static class Ads
    {
        private static AdsData? _localData;
        private static AdAdapter? _adapter;

        /// <summary>While false nothing new is loaded.</summary>
        public static bool allowAdRequest { get; set; } = true;

        /// <summary>The show in progress.</summary>
        public static AdShowContext? context { get; internal set; }

        public static bool HasInterstitial => _adapter?.interstitial.hasAd ?? false;

        public static bool HasRewardedVideo => _adapter?.rewardVideo.hasAd ?? false;

        public static bool IsAdShowing => context != null;

        public static bool IsInterstitialShowing => context?.adType == AdType.Interstitial;

        public static bool IsRewardedVideoShowing => context?.adType == AdType.VideoReward;

        public static int TimeSinceLastInterstitialSucceed => LocalData.TimeSinceLastShowSuccess(AdType.Interstitial);

        public static int TimeSinceLastVideoRewardSucceed => LocalData.TimeSinceLastShowSuccess(AdType.VideoReward);

        public static int TimeSinceLastAdSucceed => Math.Min(TimeSinceLastInterstitialSucceed, TimeSinceLastVideoRewardSucceed);

        public static int TimeSinceLastInterstitialShowCalled => LocalData.TimeSinceLastShowCalled(AdType.Interstitial);

        public static int TimeSinceLastVideoRewardShowCalled => LocalData.TimeSinceLastShowCalled(AdType.VideoReward);

        public static int InterstitialShowCalledInSession => LocalData.ShowCallCount(AdType.Interstitial);

        public static int RewardVideoShowCalledInSession => LocalData.ShowCallCount(AdType.VideoReward);

        internal static AdModuleConfig Settings => Config?.ad ?? new AdModuleConfig();

        internal static AdsData LocalData => _localData ??= new AdsData().LoadJsonFromFile();

        /// <summary>Asks for a full page. Without an adapter, or during another show, nothing happens and nothing is returned.</summary>
        public static IAdCallback? ShowInterstitial(Action<bool>? onAdResult = null, string? placementName = null, Dictionary<string, object>? userData = null) =>
            Show(AdType.Interstitial, onAdResult, placementName, userData);

        /// <summary>Asks for a video that earns the player something; like <see cref="ShowInterstitial"/> otherwise.</summary>
        public static IAdCallback? ShowRewardedVideo(Action<bool>? onAdResult = null, string? placementName = null, Dictionary<string, object>? userData = null) =>
            Show(AdType.VideoReward, onAdResult, placementName, userData);

        /// <summary>Ends the show in progress, with the result that it has so far.</summary>
        public static void StopWaitForAd()
        {
            if (context != null)
                LogicOf(context.adType)?.StopShowAd();
        }

        /// <summary>Whether a full page would come too soon after the start, or after what was shown last.</summary>
        public static bool IsCapped(float? interstitialCappingTime = null, float? rewardedVideoCappingTime = null)
        {
            var capping = Settings.interstitialCapping;
            return LocalData.interstitial.IsCapped(interstitialCappingTime ?? capping.sinceLastInterstitial)
                || LocalData.reward.IsCapped(rewardedVideoCappingTime ?? capping.sinceLastVideoReward)
                || realtimeSinceStartup < capping.sinceAppOpen;
        }

        public static void SetUserId(string userId) => _adapter?.SetUserId(userId);

        public static void OnInter_Request(Action listener) => dispatcher.AddListener(Event.INTER_REQUEST, listener);

        public static void OnInter_ShowCalled(Action listener) => dispatcher.AddListener(Event.INTER_SHOW_CALLED, listener);

        public static void OnInter_ShowReady(Action listener) => dispatcher.AddListener(Event.INTER_SHOW_READY, listener);

        public static void OnInter_ShowNotReady(Action<AdShowReadyStatus> listener) => dispatcher.AddListener(Event.INTER_SHOW_NOT_READY, listener);

        public static void OnReward_ShowCalled(Action listener) => dispatcher.AddListener(Event.REWARD_VIDEO_SHOW_CALLED, listener);

        public static void OnReward_ShowReady(Action listener) => dispatcher.AddListener(Event.REWARD_VIDEO_SHOW_READY, listener);

        public static void OnReward_ShowNotReady(Action<AdShowReadyStatus> listener) => dispatcher.AddListener(Event.REWARD_VIDEO_SHOW_NOT_READY, listener);

        internal static bool InitModule()
        {
            if (Adapter2.GetAllAdapter<AdAdapter>().Count > 1)
                GDKDebug.LogError("Multiple AdAdapters is not supported!");
            _adapter = Adapter2.GetAdapter<AdAdapter>();
            return _adapter != null;
        }

        internal static void StartModule()
        {
            if (Settings.enableInterstitial)
                _adapter?.interstitial.StartLoadAd();
            if (Settings.enableRewarded)
                _adapter?.rewardVideo.StartLoadAd();
        }

        internal static void Reset()
        {
            _localData = null;
            _adapter = null;
            context = null;
            allowAdRequest = true;
        }

        private static AdLogic? LogicOf(AdType type) => type == AdType.Interstitial ? _adapter?.interstitial : _adapter?.rewardVideo;

        private static AdShowContext? Show(AdType type, Action<bool>? onAdResult, string? placementName, Dictionary<string, object>? userData)
        {
            if (LogicOf(type) is not { } logic)
                return null;
            if (context != null)
            {
                GDKDebug.LogWarning($"[AD] ShowRequest IGNORED as another ad is showing (elapsedTime: {realtimeSinceStartup - context.showCallAt:n2}s):\n{context}");
                return null;
            }
            var show = context = new AdShowContext { adType = type, placementName = placementName, userData = userData, showCallAt = realtimeSinceStartup };
            show.onAdResult.Add(onAdResult);
            logic.StartShowAd();
            return show;
        }
    }
}
