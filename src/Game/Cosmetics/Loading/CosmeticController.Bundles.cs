using Game.Config;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Storage;

namespace Game.Cosmetics;

// Which looks the song gets, and how their three bundles are loaded.
public partial class CosmeticController
{
    private bool _loadCosmetic;
    private float drawn;

    /// <summary>An event's looks take the place of the player's own while it lasts.</summary>
    public static GuestLook? Guest { get; set; }

    private bool AreBundlesLoaded =>
        _bgTheme is { state: LoadingState.Loaded } && _tilesetTheme is { state: LoadingState.Loaded } && _moodTheme is { state: LoadingState.Loaded };

    private static string Override => Preferences.GetText(ProfileKeys.ThemeOverride).Trim();

    /// <summary>Songs of a pack that names no look of its own are played on the game's own theme; all others with what the player equipped.</summary>
    private void EvaluateLoadCosmetic()
    {
        if (_loadCosmetic) return;
        var isPlain = GlobalService.Instance.CurrentSongPlay is { Types_S: SongTypes.PACK or SongTypes.PACK_POPULAR or SongTypes.PACK_POPULAR_NOR, ActionPhase: THEME_DEFAULT };
        _loadCosmetic = Guest != null || Override.Length > 0 && !Override.Equals(THEME_DEFAULT, StringComparison.OrdinalIgnoreCase)
            || !isPlain && ABTestManager.Instance.EnableCosmeticShop;
    }

    private void LoadCosmetic()
    {
        var (theme, tileSet, mood) = Choose();
        LoadBgTheme(theme);
        LoadTileSet(tileSet);
        LoadMoodChange(mood);
    }

    /// <summary>What a developer asked for, else what the player has equipped; the default for a kind of which nothing is known.</summary>
    private static (string Theme, string TileSet, string Mood) Choose()
    {
        if (Override is { Length: > 0 } id) return (id, id, id);
        if (Guest is { } guest) return (OrDefault(guest.Theme), OrDefault(guest.TileSet), OrDefault(guest.Mood));
        var (saved, shop) = (PlayerDataService.Instance.GetPlayerData().ShopData, ConfigManager.Instance.CosmeticsShop);
        var theme = shop.GetThemeById(saved.currentThemeId)?.urlData ?? THEME_DEFAULT;
        return (theme, shop.GetTileById(saved.currentTileId)?.urlData ?? THEME_DEFAULT, theme);
    }

    private static string OrDefault(string id) => string.IsNullOrWhiteSpace(id) ? THEME_DEFAULT : id;

    private void LoadBgTheme(string id)
    {
        GlobalService.Instance.themeForAnalytic = id;
        GlobalService.Instance.themeLoadStatus = null;
        Start(_bgTheme = new ThemeLoader("themes/" + id));
    }

    private void LoadTileSet(string id) => Start(_tilesetTheme = new ThemeLoader("tilesets/" + id, ThemeType.TileSet));

    private void LoadMoodChange(string id) => Start(_moodTheme = new ThemeLoader("moodchanges/" + id, ThemeType.MoodChange));

    private void Start(ThemeLoader loader) => loader.setComplete(OnLoaded).setError(OnFailed).setProgress(_ => Progress()).StartLoad();

    private bool IsWanted(ThemeLoader loader) => !IsDestroyed && (loader == _bgTheme || loader == _tilesetTheme || loader == _moodTheme);

    private void OnLoaded(ThemeLoader loader)
    {
        // The answer to an earlier choice, or to a song that the player has left.
        if (!IsWanted(loader)) return;
        if (loader.ThemeType == ThemeType.Background && loader.themeId != ID_BG_DEFAULT) GlobalService.Instance.themeLoadStatus = true;
        Progress();
        if (isChanging) FinishChange();
        else OnFinish();
    }

    /// <summary>The default takes the place of a look that fails.</summary>
    private void OnFailed(ThemeLoader loader)
    {
        if (!IsWanted(loader)) return;
        switch (loader.themeId)
        {
            case ID_BG_DEFAULT or ID_TILESET_DEFAULT or ID_MOOD_DEFAULT:
                if (isChanging) FailChange();
                else OnError(Localization.Get("647"));
                break;
            case var _ when loader.ThemeType == ThemeType.TileSet:
                LoadTileSet(THEME_DEFAULT);
                break;
            case var _ when loader.ThemeType == ThemeType.MoodChange:
                LoadMoodChange(THEME_DEFAULT);
                break;
            default:
                LoadBgTheme(THEME_DEFAULT);
                GlobalService.Instance.themeLoadStatus = false;
                break;
        }
    }

    private void Progress()
    {
        var bundles = _bgTheme != null && _tilesetTheme != null && _moodTheme != null
            ? 0.35f * _bgTheme.progress + 0.35f * _tilesetTheme.progress + 0.3f * _moodTheme.progress : 0;
        themeProgress = themeSelectionProgress = _loadCosmetic ? 0.5f * (drawn + bundles) : drawn;
        if (isChanging) onProgressChange?.Invoke(_bgTheme!);
        else OnProgress();
    }
}
