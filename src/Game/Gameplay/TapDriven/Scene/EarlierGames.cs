using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Gameplay.TapDriven;

/// <summary>The way into the earlier engines. They read a song's note file by its pitches, and its music plays for as long as it is tapped.</summary>
public static class EarlierGames
{
    /// <summary>A song whose notes were found by listening to it has no pitches to read.</summary>
    public static bool CanPlay(ConfigSongDataItem song) => song.NoteDataUrl is { Length: > 0 } notes && !notes.Contains("zelbp4");

    /// <summary>Leaves whatever is in front and plays the song. Results follow as after every song.</summary>
    /// <param name="mode">A song that is only tried ends early, with an offer of its pack.</param>
    public static void Open(ConfigSongDataItem song, EarlierEngine engine = EarlierEngine.Previous, GAME_PLAY_MODE mode = GAME_PLAY_MODE.NORMAL)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, mode, "earlier_engine", "");
        if (Preferences.Has(MainGameSceneControllerSyncOp3.ThemeChoice)) GlobalService.Instance.actionPhaseThemes = MainGameSceneControllerSyncOp3.GMThemesChange();
        SceneManager.Instance.OpenGame(engine == EarlierEngine.Previous ? EarlierScenes.Previous : EarlierScenes.Oldest);
    }
}
