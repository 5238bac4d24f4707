using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Content;
using Game.DevTools;
using Game.Gameplay.Engine;
using Game.LiveOps;
using Game.Onboarding;
using Game.Online;
using Game.Playlists;
using Game.Profile;
using Game.Results;
using Game.Services;
using Game.Social;
using Game.Ui.Menu;
using Game.Ui.Songs;

namespace Game;

/// <summary>The features of the game, in the order in which they hear what happens.</summary>
/// <remarks>
/// A feature is a folder of its own. To add one, give it a static Start() that subscribes to the events of <see cref="SongRun"/>
/// (chosen, started, star won, lost, revived, moments reached, ended) and of <see cref="ProfileChanges"/> (coins, diamonds, level, results,
/// unlocked songs), and name it below; LiveOps/MissionCounting.cs is a short example. To take it away, remove the folder and the
/// line. Run and profile know none of them. A Start() runs once a game, before the first screen, and must be quick.
/// </remarks>
public static class Features
{
    public static void Start()
    {
        ProfileChanges.ForgetListeners();
        SongRun.Prepare();

        ProfileSaving.Start();
        ZelSDK.Start();
        TroveHelper.Start();
        UsageReports.Start();
        RunReports.Start();
        PlaylistAutoplay.Start();
        ResultMemory.Start();
        JsonSaveSystemForAdRewardSong.Start();
        VOZIAnalytics.Start();
        MissionCounting.Start();
        ResultQuestUI.Start();
        ResultRank.Start();
        DailyQuestCounting.Start();
        LetterPlacing.Start();
        NotificationDeepLink.Start();
        LocalPushRemoteConfig.Start();
        PushMessageService.Start();
        PartyDress.Start();
        PartyManager.Start();
        PartyNews.Start();
        QuestMarker.Start();
        PromoteNotify.Start();
        IngamePopupSystem.Start();
        AlbumPromotion.Start();
        BadgeCounting.Start();
        GroupResultOnboarding.Start();
        Offers.Start();
        SocketIOManager.Start();
        OnlineAnalyticHelper.Start();
        SongShards.Start();
        APIRankingController.Start();
        TournamentScores.Start();
        HomeTournamentItem.Start();
        BattleRankingPromotePopup.Start();
        VideoRewards.Start();
        ReviveVideos.Start();
        PlayerSignIn.Start();
        FirstSongGift.Start();
        OnBoardingUGUI.Start();
        UITutorialFlow.Start();
        UITutorial2.Start();
        MenuTouchEffect.Start();
        ChallengeScores.Start();
        SaveNotice.Start();
        PerfectAreaSettingPopup.Start();
        KidModeController.Start();
        SurveyController.Start();
        RequireUpdatePopupHandler.Start();
        NotificationsSettingHandler.Start();
        FirebaseDatabaseService.Start();
        DeveloperTools.Start();
    }
}
