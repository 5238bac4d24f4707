using Game.App;
using Game.Config;
using Game.LiveOps;

namespace Game.Profile;

// Rewards for days, levels, videos and the word hunt.
public partial class PlayerDataService
{
    private const int LastDay = 28;
    private const int DaysOfWordHunt = 7;

    private readonly TakenDates dailyGifts = new("daily_gifts");

    public DailyRewardWithAds? GetDailyRewardAdsData() => GetPlayerData().DailyRewardAds;

    public void UpdateStateDailyRewardAds(bool isActive)
    {
        GetPlayerData().DailyRewardAds = new DailyRewardWithAds(isActive) { realActive = GetPlayerData().DailyRewardAds?.realActive ?? false };
        Save();
    }

    /// <summary>The offer that a watched video opened still stands.</summary>
    public bool IsActveDailyRewardWithAds()
    {
        if (GetPlayerData().DailyRewardAds is not { isActive: true } offer) return false;

        var minutes = ConfigManager.Instance.configsFrb?.DailyAdOfferReward is [_, _, var length, ..] ? length : 30;
        var passed = Now - new DateTime(offer.timeCache);
        return offer.isActive = passed >= TimeSpan.Zero && passed <= TimeSpan.FromMinutes(minutes);
    }

    public void UpdateRealRewardAdsWhenPlaySong()
    {
        if (GetPlayerData().DailyRewardAds is { } offer) offer.realActive = IsActveDailyRewardWithAds();
    }

    public bool IsActveDailyRewardWithAdsForDoubleExp() => GetPlayerData().DailyRewardAds is { realActive: true };

    public DailyRewardNormalUserClaimed GetUserDailyReward() => GetPlayerData().DailyRewardNormal ??= new DailyRewardNormalUserClaimed();

    public bool CanShowDailyRewardNormalPopUp()
    {
        if (isNewUser) return false;
        var reward = GetUserDailyReward();
        return !reward.loop && (reward.timeOpen <= 0 || new DateTime(reward.timeOpen).Date != Now.Date) && !dailyGifts.Has(Now);
    }

    /// <summary>On a new day there is something to claim again.</summary>
    public void ResetDailyRewardState()
    {
        if (GetPlayerData().DailyRewardNormal is { } reward && new DateTime(reward.timeOpen).Date != Now.Date && !dailyGifts.Has(Now)) GetPlayerData().ActiveReward(false);
    }

    /// <summary>Gives the reward of that day, once a day.</summary>
    public void UpdateDayClaimDailyReward(int currClaimed)
    {
        var last = GetUserDailyReward();
        if (last.claimed || ConfigManager.Instance.config_daily_reward?.GetDailyRewardWithDay(currClaimed) is not { } reward) return;

        var remote = ConfigManager.Instance.configsFrb;
        if (reward.coin >= 1) AddCoin(reward.coin);
        else if (reward.diamond >= 1) AddRuby(reward.diamond);
        else if (reward.continue_item >= 1) AddCoin(remote is { isContinueByContinueItem: true } ? 0 : remote?.coinRewardWhenOffContinueItemInDailyBonus ?? 100);
        else if (reward.song >= 1) GiveDailySong();

        dailyGifts.Add(Now);
        var isRound = currClaimed >= LastDay;
        GetPlayerData().DailyRewardNormal = new DailyRewardNormalUserClaimed
        {
            currentClaimed = isRound ? 0 : currClaimed,
            claimed = true,
            timeOpen = Now.Ticks,
            loop = last.loop || isRound,
        };
        ForceSave(true);
        NotificationsManager.Instance.CheckNotifi(NotificationType.G2_dailyReward);
    }

    public void PlaySong(ConfigSongDataItem songSelect)
    {
        GlobalService.Instance.SetSongToPlay(songSelect, songSelect.ActionPhase, GAME_PLAY_MODE.NORMAL, "", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    public void SetLoopForDailyReward() => GetPlayerData().SetRewardToLoop();

    /// <summary>For developers: the days up to this one count as claimed.</summary>
    public void GMClaimReward(int day)
    {
        GetPlayerData().DailyRewardNormal = new DailyRewardNormalUserClaimed { currentClaimed = day };
        ForceSave(true);
    }

    public RewardLevelState GetStateLevelReward(int level) =>
        GetPlayerData().Level_reward_claimed?.Contains(level) ?? false ? RewardLevelState.Claimed
        : GetPlayerData().Level >= level ? RewardLevelState.Unlock : RewardLevelState.Lock;

    public void AddLevelRewardForUser(ConfigLevelRewardModel rewardModel)
    {
        AddRuby(rewardModel.diamond);
        AddCoin(rewardModel.coin);
        if (rewardModel.song > 0)
        {
            Own(rewardModel.song.ToString(), GlobalService.Instance.GetCurrentTime().Ticks);
            MessageBus.Annouce(MessageBusType.OnBuySong);
        }
        GetPlayerData().ClaimedLevelReward(rewardModel.level);
        Save();
    }

    /// <summary>The next day of the word hunt's week; a new week has nothing claimed.</summary>
    public void IncreaseWordHuntCycle()
    {
        var profile = GetPlayerData();
        profile.countCycleWordHunt = (profile.countCycleWordHunt + 1) % DaysOfWordHunt;
        if (profile.countCycleWordHunt == 0) profile.claimedWordHunts = [];
        profile.NeedSave();
    }

    public void ClaimWordHuntReward(int idx, IReadOnlyList<QuestReward>? rewards)
    {
        var claimed = GetPlayerData().claimedWordHunts ??= [];
        if (rewards == null || claimed.Contains(idx)) return;

        foreach (var reward in rewards) reward.Reward("word_hunt");
        claimed.Add(idx);
        MessageBus.Annouce(MessageBusType.ClaimWordHunt);
        GetPlayerData().NeedSave();
        ForceSave(true);
    }

    private void GiveDailySong()
    {
        var songs = ConfigManager.Instance.configSongData?.GetAllSongDailyReward().FindAll(song => !IsSongPurchased(song));
        if (songs is not { Count: > 0 })
        {
            // Whoever has them all gets coins.
            AddCoin(ConfigManager.Instance.configsFrb?.coinRewardWhenOffContinueItemInDailyBonus ?? 100);
            return;
        }

        var song = songs[Random.Shared.Next(songs.Count)];
        Own(song.IdToString, Now.Ticks);
        MessageBus.Annouce(MessageBusType.OnBuySong);
        SceneManager.Instance.OpenPopup(Scenes.MessageBoxPopupNew, new MessageBoxDataModel
        {
            message = $"{song.songName}\n {song.singerName}",
            title = Localization.Get("547"),
            messageYes = Localization.Get("549"),
            messageNo = Localization.Get("31"),
            OnYesButtonClicked = static () => { },
            OnNoButtonClicked = () => PlaySong(song),
        });
    }
}
