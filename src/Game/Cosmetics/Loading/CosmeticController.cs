using System.Collections;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Decides what the song looks like, loads it and puts it on the stage: the place behind the lanes, the tiles, the effects.</summary>
/// <remarks>
/// There are two roads. On one, three bundles are loaded, each of its own kind; they are what the player has equipped. On the
/// other, one theme brings its tiles: the game's own, which is always there. CosmeticController.Bundles.cs starts the three and
/// puts defaults in the place of those that fail; CosmeticController.Shop.cs changes the look before the song begins.
/// </remarks>
public partial class CosmeticController : Component
{
    public const string THEME_DEFAULT = "DEFAULT";
    public const string ID_BG_DEFAULT = "themes/default", ID_TILESET_DEFAULT = "tilesets/default", ID_MOOD_DEFAULT = "moodchanges/default";

    /// <summary>Art of the field that every look needs.</summary>
    private static readonly string[] folders = ["tiles", "lanes", "stage", "fx", "digits", "words", "stars"];

    private ThemeLoader? _bgTheme, _tilesetTheme, _moodTheme;
    private TileSet? defaultTiles;
    private Node? stage, tiles, moods;
    private bool isDrawing, isDrawn;

    /// <summary>With a text for the player.</summary>
    public event Action<string> OnError = static _ => { };
    public event Action OnProgress = static () => { };
    public event Action OnFinish = static () => { };
    public event Action<SliceAnim> OnLoadedSliceAnim = static _ => { };

    /// <summary>From 0 to 1.</summary>
    public float themeProgress { get; private set; }

    /// <summary>From 0 to 1, of the looks that are offered for a choice.</summary>
    public float themeSelectionProgress { get; private set; }

    /// <summary>The theme on the stage.</summary>
    public ThemeNormal? dataTheme { get; private set; }

    /// <summary>The id of the theme on the stage, in small letters.</summary>
    public string ThemeOnStage => (_bgTheme?.themeId ?? ID_BG_DEFAULT)["themes/".Length..];

    /// <summary>Three bundles are loaded, in place of one theme with tiles of its own.</summary>
    public bool IsLoadCosmetic() => _loadCosmetic;

    public bool IsThemesReady() => isDrawn && (!_loadCosmetic || AreBundlesLoaded);

    /// <summary>Starts what is not there yet; after an error this is the next try.</summary>
    public void StartLoadCosmetic()
    {
        EvaluateLoadCosmetic();
        if (!isDrawing && !isDrawn)
        {
            isDrawing = true;
            Run(DrawArt());
        }
        if (_loadCosmetic) LoadCosmetic();
        else
        {
            GlobalService.Instance.themeForAnalytic = GlobalService.Instance.actionPhaseThemes;
            GlobalService.Instance.themeLoadStatus = null;
        }
    }

    /// <summary>The chart is known, and with it the moods that the song will need.</summary>
    public void OnParsedMidiCompleted()
    {
        EvaluateLoadCosmetic();
        if (!_loadCosmetic && GlobalService.Instance.IsMoodChangeAvailable && moods == null && BuiltInLooks.Find(ID_MOOD_DEFAULT) is { } effects)
            moods = effects(Parent);
    }

    /// <summary>Puts the theme behind the lanes.</summary>
    public void ApplyThemes()
    {
        if (dataTheme.IsAlive()) return;
        stage = (_loadCosmetic ? _bgTheme!.Object! : BuiltInLooks.Find(ID_BG_DEFAULT)!)(Parent);
        dataTheme = stage.Get<ThemeNormal>();
        if (_loadCosmetic)
        {
            moods = _moodTheme!.Object!(Parent);
            tiles ??= _tilesetTheme!.Object!(Node);
        }
        if (stage.Get<SliceAnim>() is { } phases) OnLoadedSliceAnim(phases);
    }

    public TileSet GetTileSet() => tiles?.Get<TileSetData>()?.tileSet ?? (defaultTiles ??= DrawnTileSet.CreateDefault());

    /// <summary>Themes travel with the camera.</summary>
    private static Node Parent => GamePlayCore.Instance.cam!.Node;

    private IEnumerator DrawArt()
    {
        for (var i = 0; i < folders.Length; i++)
        {
            var drawing = Art.Prepare(folders[i]);
            while (!drawing.IsCompleted) yield return null;
            drawn = (i + 1f) / folders.Length;
            Progress();
        }
        (isDrawing, isDrawn) = (false, true);
        OnFinish();
    }
}
