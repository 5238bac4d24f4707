/*
 * Lists the songs that the earlier engines can play as buttons, and below them the others with the
 * reason. The engine and the trial switch chosen at the top apply to the next song pressed.
 */
using Game.Config;
using Game.Gameplay.TapDriven;
using Game.Kit;
using Game.Profile;

namespace Game.DevTools;

/// <summary>Starts a song in one of the earlier engines.</summary>
public sealed class EarlierGamesPanel : ToolPanel
{
    private static readonly EarlierEngine[] engines = Enum.GetValues<EarlierEngine>();

    private EarlierEngine engine = EarlierEngine.Previous;

    /// <summary>The song ends after a while, with an offer of its pack.</summary>
    private bool isTried;

    public override string Title => "Earlier games";

    public override void Draw(Gui gui)
    {
        gui.Columns(engines.Length);
        foreach (var other in engines)
            if (gui.Button(other.ToString(), other == engine)) engine = other;
        gui.Columns(1);
        if (gui.Button("Only try the song", isTried)) isTried = !isTried;
        gui.Heading("Songs");
        gui.Columns(2);
        // Before the song data is there, the list is empty and only the choices above show.
        var songs = ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? [];
        foreach (var song in songs)
        {
            // CanPlay is asked first, so a song that fails it gets no button here and only its
            // line in the second loop.
            if (!EarlierGames.CanPlay(song) || !gui.Button(song.songName)) continue;
            GMPanel.Instance.ShowGM(false);
            EarlierGames.Open(song, engine, isTried ? GAME_PLAY_MODE.TRIALTHEMES : GAME_PLAY_MODE.NORMAL);
        }
        gui.Columns(1);
        foreach (var song in songs)
            if (!EarlierGames.CanPlay(song)) gui.Text($"{song.songName} is only for today's lanes: its notes were found by listening to it, and these engines read pitches.", Palette.QuietText);
    }
}
