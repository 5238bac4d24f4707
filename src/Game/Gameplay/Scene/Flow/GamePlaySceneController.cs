using Game.Charts;
using Game.Config;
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
public partial class GamePlaySceneController : SongLoadingController
{
    /// <summary>The checkpoint's start tile on the lanes.</summary>
    public static TileStartCheckPoint? tileStartCheckpoint;

    /// <summary>Why the last run was lost: "tile_go_out_of_screen", "wrong_note" or "red_tile_note".</summary>
    public static string reasonGameLose => SongRun.Current.LossReason;

    // What the scene's template brings.
    public Camera2D? cam;
    public StarCrownManager? starManager;
    /// <summary>What tells the player how the song goes; it travels with the camera.</summary>
    public Node hud = null!;
    public MusicalizationTut? musicTut;
    public TutorialImprov? tutImprov;
    public UIBoost? uiBoost;
    public UIEndLessModePopup? uiEndLessModePopup;

    // The loading screen.
    public Label songNameText = null!, authorText = null!;
    public Slider progressPercent = null!;
    public Image coverImage = null!;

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

    // The lesson's own song.
    public ConfigSongDataItem? songItemTut;
    public List<NoteData>? notesDataTut;
    public Clip? clipTut;

    public bool bIsReviveTileShowing;

    /// <summary>The tile sets on offer.</summary>
    public List<TileSet> tileSets { get; set; } = [];

    /// <summary>The variant of the test that leads from a link into a song; -1 without it.</summary>
    public static int OptionABDeepLink => AbtestController.Instance.GetOptionAb(ABName.AB_DEEP_LINK);
}
