using Game.Config;
using Game.Profile;
using Stage.Device;

namespace Game.Gameplay.Engine;

/// <summary>Whether the player may choose the look of a song before it starts, and in which form.</summary>
public static class ConfigABThemeSelection
{
    /// <summary>The theme that is played when the scene forces one.</summary>
    public const string themePlayedName = "DEFAULT";

    private static SelectionThemeV2Config? config;

    /// <summary>The offer of a look that the player took last; empty when the last video was for something else.</summary>
    public static string EventFromTheme { get; set; } = "";

    public static bool HasInternet => Reachability.IsOnline;

    public static string RunSelectionThemeTilesData => AbtestController.Instance.GetDataOptionAb(ABName.AB_THEME_TILES_SELECTION);

    public static string RunSelectionThemeData => AbtestController.Instance.GetDataOptionAb(ABName.AB_THEME_SELECTION);

    public static string RunSelectionThemeV2Data => AbtestController.Instance.GetDataOptionAb(ABName.AB_THEME_SELECTION_V2);

    /// <summary>What the second form offers. Read once; later changes of the configuration are not seen.</summary>
    public static SelectionThemeV2Config configTheme => config ??= ReadConfig();

    /// <summary>A choice of tile sets.</summary>
    public static bool RunSelectionThemeTiles => IsIn(ABName.AB_THEME_TILES_SELECTION) && RunOnlySongListAndThemeDefault();

    /// <summary>A choice of whole themes.</summary>
    public static bool RunSelectionTheme =>
        IsIn(ABName.AB_THEME_SELECTION) && (RunSelectionThemeV2 || (HasInternet && RunOnlySongListAndThemeDefault()));

    /// <summary>A list whose entries can be rewards, for players who have come far enough.</summary>
    public static bool RunSelectionThemeV2
    {
        get
        {
            if (!IsIn(ABName.AB_THEME_SELECTION_V2) || !HasInternet || !RunOnlySongListAndThemeDefault()) return false;
            var theme = configTheme;
            if (theme.levelX == -1) return GlobalService.Instance.GetSongStartTotal(false) >= theme.songStartX;
            return theme.songStartX == -1 && PlayerDataService.Instance.GetPlayerData().Level >= theme.levelX;
        }
    }

    /// <summary>Only songs that have no look of their own offer a choice.</summary>
    public static bool RunOnlySongListAndThemeDefault()
    {
        var service = GlobalService.Instance;
        return service.actionPhaseThemes.ToLowerInvariant() is "default" or "effect_01"
            && service.playmode != GAME_PLAY_MODE.TRIALTHEMES && !service.IsChallengeMode()
            && service.CurrentSongPlay?.Types_S is not (SongTypes.PACK_POPULAR or SongTypes.PACK_POPULAR_NOR);
    }

    internal static void Reset() => config = null;

    private static bool IsIn(ABName test) => AbtestController.Instance.GetOptionAb(test) != -1;

    private static SelectionThemeV2Config ReadConfig()
    {
        if (IsIn(ABName.AB_THEME_SELECTION_V2) && JsonMapper.Read<SelectionThemeV2Config>(RunSelectionThemeV2Data) is { } tested) return tested;
        return ConfigManager.Instance.configsFrb?.globalConfig?.configSelectionThemeV2 ?? new SelectionThemeV2Config();
    }
}
