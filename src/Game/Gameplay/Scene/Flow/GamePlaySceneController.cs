using Game.App;
using Game.Charts;
using Game.Config;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Leads through one game: loading, start, loss and revive, end.</summary>
/// <remarks>
/// The fields stand here. GamePlaySceneController.Opening.cs and .Loading.cs bring the song in, .Setup.cs puts it on the
/// lanes, .Starting.cs lays the start tiles, .Playing.cs follows the run, .Losing.cs and .Ending.cs lead out of it.
/// </remarks>
public partial class GamePlaySceneController : SSController
{
    /// <summary>The checkpoint's start tile on the lanes.</summary>
    public static TileStartCheckPoint? tileStartCheckpoint;

    /// <summary>Why the last run was lost: "tile_go_out_of_screen", "wrong_note" or "red_tile_note".</summary>
    public static string reasonGameLose => SongRun.Current.LossReason;

    // What the scene's template brings.
    public Camera2D? cam;
    public GamePlayCore coreGamePlay = null!;
    public LevelLoader2 levelLoader = null!;
    public StarCrownManager? starManager;
    public CosmeticController _Cosmetic = null!;
    public TrialThemesCtrl? trialCtrl;
    /// <summary>What tells the player how the song goes; it travels with the camera.</summary>
    public Node hud = null!;
    public MusicalizationTut? musicTut;
    public TutorialImprov? tutImprov;
    public UIBoost? uiBoost;
    public ThemeShop? themeShop;
    public UIEndLessModePopup? uiEndLessModePopup;

    // The loading screen.
    public Group canvasGroup = null!;
    /// <summary>Everything on the loading screen but its sky.</summary>
    public Group loadingWords = null!;
    public Label textLoading = null!, textPercent = null!, songNameText = null!, authorText = null!;
    public Slider progressPercent = null!;
    public Image coverImage = null!;
    /// <summary>Retry and home, after an error.</summary>
    public Node panelButtons = null!;

    // The revive tile with the next score to beat.
    public Node reviveParent = null!, tileBG = null!;
    public ReviveTile? reviveTile, reviveTileOnlyForVIP;
    public Node nextRankCanvas = null!;
    public Image nextRankImage = null!;
    public Label textMilestone = null!, textNextScore = null!, textTournamentRank = null!, textLeaderboardRank = null!;
    public Sprite?[] tournamentBadges = [];
    public Sprite? leaderboardRankIcon, highscoreIcon;

    // The choice of tile sets before the song, in its two layouts.
    public TileSetItem? tileSetItem, tileSetItemV2;
    public Node? panelSelectTileSet, panelSelectTileSetV2;
    public Node? contentSelection, contentSelectionV2;
    public ScrollView? panelSelectTileScrollRect;
    public bool isSelectTheme;
    public bool forceThemePlayed;

    // The start tiles on the lanes.
    public TileStart? startTile;
    public TileStartCheckPoint? startTileCheckPoint;
    public TileStartCheckPoint? defaultTileStartCheckpoint;

    // What was loaded.
    public LoadingState songLdState;
    public ConfigSongDataItem? songItem, songItemTut;
    public List<NoteData>? notesData, notesDataTut;
    public Clip? clip, clipTut;
    public SliceAnim? sliceAnim;

    public bool bIsReviveTileShowing;

    /// <summary>The tile sets on offer.</summary>
    public List<TileSet> tileSets { get; set; } = [];

    /// <summary>The variant of the test that leads from a link into a song; -1 without it.</summary>
    public static int OptionABDeepLink => AbtestController.Instance.GetOptionAb(ABName.AB_DEEP_LINK);

    /// <summary>The stage that was loaded for the song.</summary>
    public ThemeController? GetCurTheme() => _Cosmetic.dataTheme;
}
