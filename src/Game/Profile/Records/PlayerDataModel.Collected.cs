namespace Game.Profile;

// What the player has gathered: totals over the songs of the current mode, badges, maps, avatars, accounts, rewards.
public partial class PlayerDataModel
{
    public int GetTotalStar() => SongData.Values.Sum(static song => Math.Clamp(song.star, 0, 3));

    public int GetTotalCrown() => SongData.Values.Sum(static song => Math.Clamp(song.crown, 0, 3));

    public float GetTotalScore() => SongData.Values.Sum(static song => (float)Math.Max(song.score, 0));

    public int GetTotalUniqueSongPlayed() => SongData.Values.Count(static song => song.score >= 0);

    public int GetTotalUniqueSongPlayed3Star() => SongData.Values.Count(static song => song is { score: >= 1, star: 3 });

    public int GetTotalBadge() => unlockBadge?.Count ?? 0;

    /// <summary>The points under which the player is ranked.</summary>
    public long GetTotalRanking()
    {
        CheckRemoveOldSong();
        return GetTotalCrown() * 10000 + 100;
    }

    /// <summary>True when the badge is new.</summary>
    public bool AddUnlockBadge(string id) => AddOnce(unlockBadge ??= [], id);

    public bool IsBadgeUnlock(string id) => (unlockBadge ??= []).Contains(id.ToLowerInvariant());

    public bool AddUnlockMap(string id) => AddOnce(ListMapUnlocked, id);

    public bool IsMapUnlock(string id) => ListMapUnlocked.Contains(id.ToLowerInvariant());

    public void UpdateBadgeDataTrack(BadgeDataTrack data)
    {
        BadgeDataTrack.UpdateData(data);
        NeedSave();
    }

    public void AddUnlockAvatar(string avatarId)
    {
        if (unlockedAvatars.TryAdd(avatarId, avatarId)) NeedSave();
    }

    // Sign-in always takes the road of an account that is not linked yet.
    public bool CheckLinkAccount(string type, string id) => false;

    public bool LinkAccountIfNeed(string acc_type, string acc_id, string acc_name, string acc_email) => false;

    public bool AddLinkAccount(AccountInfo? info) => info != null && (linked_accounts ??= []).TryAdd(info.type, info);

    public bool RemoveLinkAccount(string acc_type, string acc_id) =>
        !string.IsNullOrEmpty(acc_type) && !string.IsNullOrEmpty(acc_id)
        && linked_accounts?.GetValueOrDefault(acc_type)?.account_id == acc_id && linked_accounts.Remove(acc_type);

    public void SetRewardToLoop()
    {
        (dailyRewardNormal ??= new DailyRewardNormalUserClaimed()).loop = true;
        NeedSave();
    }

    public void ActiveReward(bool isActive)
    {
        (dailyRewardNormal ??= new DailyRewardNormalUserClaimed()).claimed = isActive;
        NeedSave();
    }

    public void ResetTimeDailyReward(long time)
    {
        if (dailyRewardNormal != null) dailyRewardNormal.timeOpen = time;
        NeedSave();
    }

    public void UpdateWinLose(bool isWin)
    {
        if (isWin) online_win++;
        else online_lose++;
        NeedSave();
    }

    private bool AddOnce(List<string> list, string id)
    {
        id = id.ToLowerInvariant();
        if (list.Contains(id)) return false;
        list.Add(id);
        NeedSave();
        return true;
    }
}
