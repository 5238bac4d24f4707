using Game.Config;
using Stage.Storage;

namespace Game.Profile;

/// <summary>The hub of the next game: which song, in which mode, and what the screens tell each other about it.</summary>
public partial class GlobalService
{
    private static GlobalService? instance;

    private readonly Dictionary<string, int> cacheTilesStyles = [];
    private ConfigSongDataItem? currentSongPlay;

    public static GlobalService Instance => instance ??= new GlobalService();

    public static bool IsInstanceValid() => instance != null;

    // The next game.
    public GAME_PLAY_MODE playmode;
    public string actionPhaseThemes = "NORMAL";
    public string songPlayFrom = "";
    public GameDifficulty currentGameDifficulty = GameDifficulty.Normal;
    public ConfigSongDataItem? tutorialSongDataItem;

    public string CurrentSongPlayType { get; set; } = "";

    public string CurrentSongOrderId { get; set; } = "";

    // The chart of the current song.
    public List<(float time, int mood)> moodMapListNew = [];
    public bool checkOverlappedNotes;
    public int music_tut;

    // The game being played.
    public bool isGamePlay;
    public bool isPlayingANewSong;
    public bool isSkipCheckPointOnboarding;
    public bool isInTutorialNewUser;
    public bool isInChartList;
    public bool isInRewardScreen;
    public bool bCanShowPopupAfterPlaySong;
    public int boxEventInGame;
    public int coinBonusPerfectStreak;
    public int hightlessPerfect;
    public int bgIdxMoodChange;
    public int lastHighscore;
    public int lastFriendRank = -1;
    public string boosterUsed = "";

    public bool IsMoodChangeAvailable => moodMapListNew.Count > 0;

    /// <summary>The song of the next or current game; without one, the last song of the profile.</summary>
    public ConfigSongDataItem? CurrentSongPlay
    {
        get
        {
            if (currentSongPlay == null && PlayerDataService.Instance.GetPlayerData().LastSongPlayNewID is { } last)
                currentSongPlay = ConfigManager.Instance.configSongData?.GetSongDataItemById(last.id, last.troveID);
            return currentSongPlay;
        }
        set => currentSongPlay = value;
    }

    /// <summary>The perfect line stays where it is.</summary>
    public bool IsFixedPerfectLine =>
        ABTestManager.Instance.ABPerfectLineOptimization3 == 0 ||
        (Preferences.GetInt("PREF_IS_FIXED_PERFECT_LINE") >= 1 && ABTestManager.Instance.IsABPerfectLineOptimization);

    /// <summary>The kind of vibration the player chose.</summary>
    public HapticTypes UserHapticSetting
    {
        get => AbTestModel.ToEnum(Preferences.GetText("USER_HAPTIC_SETTING"), HapticTypes.LightImpact);
        set => Preferences.SetText("USER_HAPTIC_SETTING", value.ToString());
    }

    /// <summary>Chooses the next game. The theme is the default one, whatever the caller passes.</summary>
    public void SetSongToPlay(ConfigSongDataItem song, string themes, GAME_PLAY_MODE mode, string from, string tempPos)
    {
        CurrentSongPlay = song;
        actionPhaseThemes = "DEFAULT";
        playmode = mode;
        songPlayFrom = from;
        CurrentSongOrderId = tempPos;
        ResetDataForNewGame();
    }

    public void SetPlayMode(GAME_PLAY_MODE mode) => playmode = mode;

    public bool IsChallengeMode() => playmode is >= GAME_PLAY_MODE.CHALLENGE_BEGINNER and <= GAME_PLAY_MODE.CHALLENGE_MASTER;

    public bool IsNewUser() => Preferences.GetInt("IS_NEW_USER", -1) < 1;

    public void ResetDataForNewGame()
    {
        boxEventInGame = 0;
        coinBonusPerfectStreak = 0;
        hightlessPerfect = 0;
        bgIdxMoodChange = 0;
    }

    /// <summary>How many songs were ever started; counts one more first when asked to.</summary>
    public int GetSongStartTotal(bool addOne)
    {
        var total = Preferences.GetInt("song_start_total");
        if (addOne) Preferences.SetInt("song_start_total", ++total);
        return total;
    }

    /// <summary>The player's tile style for the current theme.</summary>
    public int GetStylesTiles()
    {
        if (!cacheTilesStyles.TryGetValue(actionPhaseThemes, out var style))
            cacheTilesStyles[actionPhaseThemes] = style = Preferences.GetInt(actionPhaseThemes + "tilesStyles", 1);
        return style;
    }

    public void SetStylesTiles(int styles)
    {
        cacheTilesStyles[actionPhaseThemes] = styles;
        Preferences.SetInt(actionPhaseThemes + "tilesStyles", styles);
    }

    public DateTime GetCurrentTime() => DateTime.Now;

    public DateTime GetCurrentUTCTime() => DateTime.UtcNow;
}
