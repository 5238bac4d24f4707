using Game.Config;
using Stage.Storage;

namespace Game.Profile;

/// <summary>
/// The hub of the next game: which song, in which mode and from where, and what the screens tell each other about it.
/// The song of the day, the server's clock and the counters of song starts live here too, each in a file of its own.
/// </summary>
public partial class GlobalService : MonoSingleton<GlobalService>
{
    /// <summary>The play type of battles.</summary>
    public const string BattleMode = "battle_mode";

    private const string DefaultTheme = "DEFAULT";
    private ConfigSongDataItem? currentSongPlay;

    // The next game.
    public GAME_PLAY_MODE playmode;
    public string actionPhaseThemes = "NORMAL";

    /// <summary>The screen that started it.</summary>
    public string songPlayFrom = "";

    public GameDifficulty currentGameDifficulty = GameDifficulty.Normal;
    public ConfigSongDataItem? tutorialSongDataItem;

    /// <summary>How analytics call the way in which the song was found.</summary>
    public string CurrentSongPlayType { get; set; } = "";

    /// <summary>The play type of the last song that started.</summary>
    public string lastAP_SongPlayType = "";

    /// <summary>Where in its list the song stood.</summary>
    public string CurrentSongOrderId { get; set; } = "";

    /// <summary>Every song chosen in this run.</summary>
    public List<int> ListIdSongPlayed { get; } = [];

    public GAME_PLAY_MODE PlayMode { get => playmode; set => playmode = value; }

    /// <summary>The song of the next or current game. Until one was chosen: the song of the day, else the last one played.</summary>
    public ConfigSongDataItem? CurrentSongPlay
    {
        get
        {
            if (currentSongPlay != null || ConfigManager.Instance.configSongData is not { } catalogue) return currentSongPlay;
            if (songOfTheDayID is { } today) currentSongPlay = GetSongByTroveID(today.troveID) ?? catalogue.GetSongDataItemById(today.id);
            if (currentSongPlay == null && PlayerDataService.Instance.GetPlayerData().LastSongPlayNewID is { } last)
                currentSongPlay = catalogue.GetSongDataItemById(last.id, last.troveID);
            return currentSongPlay;
        }
        set
        {
            currentSongPlay = value;
            if (value != null) ListIdSongPlayed.Add(value.id);
        }
    }

    /// <summary>Chooses the next game. The theme is the default one, whatever the caller passes; a developer may set another.</summary>
    public void SetSongToPlay(ConfigSongDataItem song, string themes, GAME_PLAY_MODE mode, string from, string tempPos)
    {
        // Now is the time: the player waits for the game to open.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

        var theme = Preferences.GetText(ProfileKeys.ThemeOverride);
        theme = (string.IsNullOrWhiteSpace(theme) ? DefaultTheme : theme).Trim().ToUpperInvariant();
        LogV2.Log($"themes: {theme}song name : {song.songName}");

        bgIdxMoodChange = 0;
        CurrentSongPlay = song;
        songPlayFrom = from;
        CurrentSongOrderId = tempPos;
        actionPhaseThemes = theme;
        playmode = mode;

        var player = PlayerDataService.Instance;
        if (mode == GAME_PLAY_MODE.TRIALTHEMES) CacheWithPlayTutorialAlbum();
        ResetDataForNewGame();
        player.CalculateInstallDay0h(false);
        if (mode != GAME_PLAY_MODE.TRIALTHEMES)
        {
            player.CaculateCategoryPosition(mode, song);
            player.AddSongPlayed(song.id, song.troveID);
        }

        if (!isInRewardScreen) ClosePopUps?.Invoke();
        NamePlayType(song, mode, from);
        ProfileChanges.TellGameSet(this);
        FetchRecommendations();
    }

    public void SetPlayMode(GAME_PLAY_MODE mode) => playmode = mode;

    public bool IsChallengeMode() => playmode is >= GAME_PLAY_MODE.CHALLENGE_BEGINNER and <= GAME_PLAY_MODE.CHALLENGE_MASTER;

    /// <summary>Forgets what the last game counted: the song that is chosen, or played again, begins.</summary>
    public void ResetDataForNewGame()
    {
        boxEventInGame = 0;
        coinBonusPerfectStreak = 0;
        hightlessPerfect = 0;
        ProfileChanges.TellNextGame(this);
    }

    /// <summary>Notes the first album that was tried.</summary>
    public void CacheWithPlayTutorialAlbum()
    {
        if (Preferences.GetInt(ProfileKeys.AlbumPlayed, -1) != -1) return;
        Preferences.SetInt(ProfileKeys.AlbumPlayed, 1);
        Preferences.Flush();
    }

    /// <summary>The road for one country's songs; nobody takes it.</summary>
    public bool CheckConditionPlaySongWithJapan() => false;

    public bool IsNewUser() => Preferences.GetInt(ProfileKeys.NewUser, -1) < 1;

    public bool IsOldUserLogin() => PlayerDataService.Instance.IsLoginedFacebook() && Preferences.GetInt(ProfileKeys.OldUser, 1) == 1;

    /// <summary>A play type that the caller set stays, unless the song or its way in has one of its own.</summary>
    private void NamePlayType(ConfigSongDataItem song, GAME_PLAY_MODE mode, string from)
    {
        if (IsSongOfTheDay(song.troveID, song.id)) CurrentSongPlayType = "song_of_the_day";
        else if (MenuPanel?.Invoke() is { } panel) ConfigManager.Instance.CurrentSceneType = panel;

        if (mode == GAME_PLAY_MODE.ONLINE) CurrentSongPlayType = BattleMode;
        if (from == "tutorial" || ActionFrom.IsFromActionSystem(from)) CurrentSongPlayType = from;
    }
}
