namespace Game.App;

/// <summary>The pop-ups that wait for their turn; the lowest shows first. Stored queues hold the numbers.</summary>
public enum StackPopUpShowFlow
{
    Test = 0,
    DailyQuestPopup = 1,
    BattleRankingPromotePopup = 4,
    AlbumPromotePopup = 5,
    SagaPromotePopup = 6,
    PopularSongPopup = 7,
    DailyRewardPopUp = 9,
    Rating = 10,
    FirstAdsReward = 12,
    DailyAdsOffer = 13,
    SpecialGift = 14,
    LogInFB = 15,
    HalloweenPopup = 16,
    NotificationsEventPopup = 17,
    CongratBadgeClaim = 18,
}
