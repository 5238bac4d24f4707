using Game.Config;
using Game.Content;
using Game.Gameplay.Scene;
using Stage.Device;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Profile;

// What the screens of one game tell each other, and what they lend the hub while they are open.
public partial class GlobalService
{
    // The game being played.
    public bool isGamePlay;
    public bool isPlayingANewSong;
    public bool isSkipCheckPointOnboarding;
    public bool isPrivateRoomOnboarding;
    public bool isInTutorialNewUser;
    public bool cacheIsTutorialDone;
    public bool isInChartList;
    public bool isInRewardScreen;
    public bool bCanShowPopupAfterPlaySong;
    public int boxEventInGame;
    public int coinBonusPerfectStreak;
    public int hightlessPerfect;
    public int bgIdxMoodChange;
    public int lastHighscore;
    public int lastFriendRank = -1;
    public int songStartEachSession;
    public string boosterUsed = "";
    public string themeForAnalytic = "";

    /// <summary>Whether the chosen look could be loaded; unknown for the default one.</summary>
    public bool? themeLoadStatus;

    /// <summary>Follows how much of the song is listened to; none outside a game.</summary>
    public Session? CurrentSessionSongPlay
    {
        get => currentSessionSongPlay;
        set => (PreviousSessionSongPlay, currentSessionSongPlay) = (currentSessionSongPlay, value);
    }

    public Session? PreviousSessionSongPlay { get; private set; }

    // Rewards and onboarding.
    public ConfigSongDataItem? rewardedSongData;
    public ConfigSongDataItem? SongShardPlayCache;
    public bool isPlayNewSongShard;
    public bool isCurrentMultiplierOnly;
    public bool onBoardingStep;
    public bool isOnBoardingBadge;
    public bool cheatt;
    public bool isTriggerEvent_UserActivated;
    public int tournamentRank;
    public QuestReward[]? tournamentReward;

    // Screens that are open leave themselves here.
    public Component? playVC;
    public Component? crossPM;

    /// <summary>The theme of the current game, while it is on the stage.</summary>
    public ThemeController? currentThemes;

    /// <summary>The player's battle room: its type, and whether it is the player's own; none outside a room.</summary>
    public Func<(int type, bool isOwn)?>? BattleRoom;

    /// <summary>The open panel of a menu with tabs, while there is one.</summary>
    public Func<MergeSceneType?>? MenuPanel;

    /// <summary>Closes what lies over the screen, which gives way to the next game.</summary>
    public Action? ClosePopUps;

    private readonly Dictionary<string, int> cacheTilesStyles = new(10);
    private Session? currentSessionSongPlay;

    public int BoxEventInGame { get => boxEventInGame; set => boxEventInGame = value; }

    public int CoinBonusPerfectStreak { get => coinBonusPerfectStreak; set => coinBonusPerfectStreak = value; }

    public int HightlessPerfect { get => hightlessPerfect; set => hightlessPerfect = value; }

    public bool IsInTutorialForNewUser { get => isInTutorialNewUser; set => isInTutorialNewUser = value; }

    /// <summary>The screen is nearly as wide as it is high, as on a tablet.</summary>
    public bool bIsIpadRatio => ScreenRatio > 0.7f;

    private static float ScreenRatio => (float)Screen.Width / Screen.Height;

    /// <summary>By how much to shrink what was laid out for a phone: 1 on a phone.</summary>
    public float GetScaleOptimizedForPortrait() => 1 - Math.Abs(0.5625f - ScreenRatio);

    public bool IsPlayingScene() => isGamePlay;

    public void SetInGamePlay(bool value) => isGamePlay = value;

    /// <summary>The perfect line stays where it is.</summary>
    public bool IsFixedPerfectLine =>
        ABTestManager.Instance.ABPerfectLineOptimization3 == 0 ||
        (Preferences.GetInt(ProfileKeys.FixedPerfectLine) >= 1 && ABTestManager.Instance.IsABPerfectLineOptimization);

    /// <summary>The kind of vibration that the configuration asks for: none.</summary>
    public static HapticType ConfigHaptic => HapticType.None;

    /// <summary>The kind of vibration the player chose.</summary>
    public HapticType UserHapticSetting
    {
        get => Helpers.StringToEnum(Preferences.GetText(ProfileKeys.Haptic), HapticType.LightImpact);
        set => Preferences.SetText(ProfileKeys.Haptic, value.ToString());
    }

    /// <summary>The current theme leaves the tiles as they are.</summary>
    public bool OffStyleTile => currentThemes.OrNull()?.isHaveStyleNote() != true;

    /// <summary>The player's tile style for the current theme.</summary>
    public int GetStylesTiles()
    {
        if (!cacheTilesStyles.TryGetValue(actionPhaseThemes, out var style))
            cacheTilesStyles[actionPhaseThemes] = style = Preferences.GetInt(actionPhaseThemes + ProfileKeys.TileStyle, 1);
        return style;
    }

    public void SetStylesTiles(int styles)
    {
        cacheTilesStyles[actionPhaseThemes] = styles;
        Preferences.SetInt(actionPhaseThemes + ProfileKeys.TileStyle, styles);
    }
}
