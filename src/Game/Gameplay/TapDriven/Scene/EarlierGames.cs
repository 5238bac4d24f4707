using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Gameplay.TapDriven;

/// <summary>The way into the earlier engines. They read a song's note file by its pitches, and its music plays for as long as it is tapped.</summary>
public static class EarlierGames
{
    /// <summary>Leaves whatever is in front and plays the song. Results follow as after every song.</summary>
    public static void Open(ConfigSongDataItem song, EarlierEngine engine = EarlierEngine.Previous)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "earlier_engine", "");
        if (Preferences.Has(MainGameSceneControllerSyncOp3.ThemeChoice)) GlobalService.Instance.actionPhaseThemes = MainGameSceneControllerSyncOp3.GMThemesChange();
        SceneManager.Instance.OpenGame(engine == EarlierEngine.Previous ? EarlierScenes.Previous : EarlierScenes.Oldest);
    }
}
