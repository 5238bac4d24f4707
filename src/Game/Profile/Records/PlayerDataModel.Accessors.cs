namespace Game.Profile;

// The keys as the game uses them. A setter marks the profile when the value changes, unless a comment says otherwise.
public partial class PlayerDataModel
{
    private const int LowestRating = 100;

    public int Coin { get => coin; set => Change(ref coin, value); }

    public int Ruby
    {
        get => ruby;
        set
        {
            var gain = value - ruby;
            Change(ref ruby, value);
            if (gain > 0) TotalRuby += gain;
        }
    }

    public int Level { get => level; set => Change(ref level, value); }
    public int ExpNextLevel { get => exp_next_level; set => Change(ref exp_next_level, value); }
    public int TotalRuby { get => total_ruby; set => Change(ref total_ruby, value); }
    public int CoinAchive { get => coin_achive; set => Change(ref coin_achive, value); }
    public int RubiesAchive { get => rubies_achive; set => Change(ref rubies_achive, value); }
    public int RubiesSpend { get => rubies_spend; set => Change(ref rubies_spend, value); }
    public long LastLogin { get => last_login; set => Change(ref last_login, value); }
    public int TotalFriend { get => total_friend; set => Change(ref total_friend, value); }
    public bool IsCreated { get => isCreated; set => Change(ref isCreated, value); }

    public long LastTimeDisconnect
    {
        get => last_time_disconnect = Math.Max(0, last_time_disconnect);
        set => Change(ref last_time_disconnect, value);
    }

    public string DeviceId { get => device_id; set => Change(ref device_id, value); }
    public string FacebookId { get => facebook_id; set => Change(ref facebook_id, value); }
    public string FacebookName { get => facebook_name; set => Change(ref facebook_name, value); }
    public string FacebookFirstName { get => facebook_firstName; set => Change(ref facebook_firstName, value); }
    public string FacebookMiddleName { get => facebook_middleName; set => Change(ref facebook_middleName, value); }
    public string FacebookLastName { get => facebook_lastName; set => Change(ref facebook_lastName, value); }
    public string FacebookLocation { get => facebook_location; set => Change(ref facebook_location, value); }
    public string Birthday { get => birth_day; set => Change(ref birth_day, value); }
    public string Email { get => email; set => Change(ref email, value); }
    public string? LastSongPlayId { get => last_song_played_id; set => Change(ref last_song_played_id, value); }
    public string Country { get => country; set => Change(ref country, value); }
    public string Username { get => username; set => Change(ref username, value); }
    public string AvatarId { get => avatarId; set => Change(ref avatarId, value); }
    public string OneSignal { get => one_signal; set => Change(ref one_signal, value); }
    public string? OneSignalUserID { get => one_signal_user_id; set => Change(ref one_signal_user_id, value); }
    public string? Push_id { get => push_id; set => Change(ref push_id, value); }

    // These never mark the profile.
    public string DeviceModel { get => device_model; set => device_model = value; }
    public string DeviceName { get => device_name; set => device_name = value; }
    public string DeviceOS { get => device_os; set => device_os = value; }
    public int Online_win { get => online_win; set => online_win = value; }
    public int Online_lose { get => online_lose; set => online_lose = value; }
    public List<int> DailyMix_ListSongPlayed { get => dailyMix_ListSongPlayed ??= []; set => dailyMix_ListSongPlayed = value; }
    public List<int> DailyMix_ListSong { get => dailyMix_ListSong ??= []; set => dailyMix_ListSong = value; }

    // These mark it with every write.
    public Dictionary<string, long> SongBuy { get => song_buy; set => Store(ref song_buy, value); }
    public Dictionary<string, long> SongPackBuy { get => songpack_buy; set => Store(ref songpack_buy, value); }
    public int Gacha_key { get => gacha_key; set => Store(ref gacha_key, value); }
    public List<int>? Level_reward_claimed { get => level_reward_claimed; set => Store(ref level_reward_claimed, value); }
    public DailyRewardWithAds? DailyRewardAds { get => dailyRewardAds; set => Store(ref dailyRewardAds, value); }
    public DailyRewardNormalUserClaimed? DailyRewardNormal { get => dailyRewardNormal; set => Store(ref dailyRewardNormal, value); }

    /// <summary>The battle rating, never below 100.</summary>
    public int Elo_system
    {
        get => elo_system = Math.Max(elo_system, LowestRating);
        set => Store(ref elo_system, Math.Max(value, LowestRating));
    }

    /// <summary>The device that last agreed with the cloud.</summary>
    public string DeviceSyncName
    {
        get
        {
            if (string.IsNullOrEmpty(device_sync_name)) device_sync_name = SystemHelper.deviceUniqueID;
            return device_sync_name;
        }
    }

    public SyncLocalData SyncLocalData { get => sync_local_data ??= new SyncLocalData(); set => Change(ref sync_local_data, value); }

    public ItemInventory Inventory => inventory ??= new ItemInventory();

    public BadgeDataTrack BadgeDataTrack => badgeDataTrack ??= new BadgeDataTrack();

    public List<string> ListMapUnlocked => listMapUnlock ??= [];

    public int LevelNew => levelNew;

    public int XP => xp;

    public Dictionary<string, string> UnlockedAvatars => unlockedAvatars;

    public Dictionary<string, AccountInfo>? LinkedAccounts => linked_accounts;

    public ShopData ShopData
    {
        get
        {
            if (SyncLocalData.shopData is { } shop)
            {
                shop.shopItemProgress ??= [];
                return shop;
            }
            NeedSave();
            return SyncLocalData.shopData = new ShopData();
        }
    }

    public LocalRankBMData BattleModeRanking
    {
        get
        {
            if (SyncLocalData.battleModeRanking is not { } ranking)
            {
                ranking = SyncLocalData.battleModeRanking = new LocalRankBMData();
                NeedSave();
            }
            if (ranking.allAvatar is { } avatars) ranking.allAvatar = [.. avatars.Distinct()];
            return ranking;
        }
    }

    /// <summary>Midnight of the day on which the current word began. Never marks.</summary>
    public DateTime WordHuntLastCycleTime
    {
        get => DateText.Read(wordHuntLastCycleTime) ?? DateTime.MinValue;
        set => wordHuntLastCycleTime = DateText.Write(value);
    }

    /// <summary>The first day of the player's songs of the day. Never marks.</summary>
    public DateTime? FirstDateSOTD
    {
        get => DateText.Read(firstDateSOTD);
        set => firstDateSOTD = value is { } date ? DateText.Write(date) : null;
    }

    /// <summary>The day of the first game; today until one is known. Never marks.</summary>
    public DateTime UserFirstPlayDate
    {
        get
        {
            if (string.IsNullOrEmpty(userFirstPlayDate)) userFirstPlayDate = DateText.Write(Today);
            return DateText.Read(userFirstPlayDate) ?? Today;
        }
        set => userFirstPlayDate = DateText.Write(value);
    }

    private static DateTime Today => GlobalService.Instance.GetTimeLocal().Date;

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value)) Store(ref field, value);
    }

    private void Store<T>(ref T field, T value)
    {
        field = value;
        NeedSave();
    }
}
