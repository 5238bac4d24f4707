namespace Game.Profile;

/// <summary>
/// The player's profile: everything the game remembers between runs. Each public field is one key of the saved form,
/// under its own name and in this order, so all of them stand here and none may be renamed. What others do with them
/// is in the other files of the class.
/// </summary>
public partial class PlayerDataModel
{
    // What other features keep here.
    public List<Playlist>? playlists;
    public string? huntingWord;
    public List<string>? huntedLetters;
    public int countCycleWordHunt = -1;
    public List<int>? claimedWordHunts;
    public string? wordHuntLastCycleTime;

    /// <summary>By day since <see cref="firstDateSOTD"/>: the song's id, "|" and its content id.</summary>
    public Dictionary<int, string> sotdList = [];

    public string? firstDateSOTD;
    public int tutorial2Step;
    public bool isQuestTutDone;
    public string? lastNewSongPlayed;
    public string? last3StarsPlayed;
    public string? userFirstPlayDate;
    public string? tournament_id;
    public int crownsTournament;
    public int crownsOldTournament;
    public int claimedPersonalReward;
    public int oldClaimedPersonalReward;

    /// <summary>By how much best scores were improved on the first day.</summary>
    public int first_score;

    public string? tournamentUsername;
    public string? appsflyer_id;
    public int multiplier;
    public QuestPack? currentQuests;
    public int questCycle;
    public ItemInventory? inventory;

    /// <summary>The version of the cloud copy. The server counts it up; the device only takes over what it answers.</summary>
    public int index_update = 1;

    public bool isFirstTimeMenu = true;
    public List<SongHistoryData> listSongPlayed = [];
    public List<SongHistoryData> listSongPlayedKid = [];
    public List<string> favorite = [];
    public List<string> favoriteKid = [];
    public Dictionary<int, string> demographicData = [];
    public int kidModeAvatarId;
    public string kidProfileName = "";
    public List<int>? dailyMix_ListSongPlayed;
    public List<int>? dailyMix_ListSong;

    // Who the player is, and on which device.
    public string device_id = "";
    public string device_sync_name = "";
    public string facebook_id = "";
    public string facebook_name = "";
    public int total_ruby;
    public string facebook_firstName = "";
    public string facebook_middleName = "";
    public string facebook_lastName = "";
    public string facebook_location = "";
    public string birth_day = "";
    public string email = "";

    /// <summary>An earlier form of the next key. It goes to the cloud but not into the file.</summary>
    public string? last_song_played_id;

    public string? last_song_played_id_new;

    // Balances and levels.
    public int coin;
    public int coin_achive;
    public int level = 1;
    public int exp_next_level;
    public int ruby;
    public long last_time_disconnect;
    public long last_login;
    public int rubies_achive;

    /// <summary>Minus the diamonds that were ever spent.</summary>
    public int rubies_spend;

    public string device_model = "";
    public string device_name = "";
    public string device_os = "";
    public SyncLocalData? sync_local_data;

    // Plays and progress.
    public Dictionary<int, int> countAlbums = [];
    public Dictionary<string, int> countArtist = [];
    public Dictionary<string, int> countGenre = [];
    public int online_win;
    public int online_lose;

    /// <summary>An earlier form of the next key, read once.</summary>
    public List<RankPlayerSongModel>? song_data;

    public Dictionary<string, PlayerSongModel>? new_song_data;
    public Dictionary<string, PlayerSongModel>? song_data_kid;
    public Dictionary<string, CheckpointDataModel> songCheckpointsMap = [];
    public Dictionary<string, CheckpointDataModel> songCheckpointsMapKid = [];
    public int elo_system;

    /// <summary>When each song was unlocked, in ticks, whatever the way.</summary>
    public Dictionary<string, long> song_buy = [];

    public Dictionary<string, long> songpack_buy = [];
    public int total_friend;
    public string one_signal = "";
    public string? one_signal_user_id;
    public string? push_id;

    // Rewards.
    public DailyRewardWithAds? dailyRewardAds;
    public DailyRewardNormalUserClaimed? dailyRewardNormal;
    public int gacha_key;
    public List<int>? level_reward_claimed;

    /// <summary>There are changes that the file lacks.</summary>
    public bool is_need_save;

    /// <summary>There are changes that the cloud lacks.</summary>
    public bool is_need_sync;

    public bool IsMigrated;
    public int levelNew = 1;
    public string country = "";
    public string username = "";
    public string avatarId = "";
    public bool isCreated;
    public Dictionary<string, string> unlockedAvatars = [];
    public BadgeDataTrack? badgeDataTrack;
    public List<string>? listMapUnlock;
    public List<string>? unlockBadge;
    public int xp;
    public string? account_type;
    public Dictionary<string, AccountInfo>? linked_accounts = [];
}
