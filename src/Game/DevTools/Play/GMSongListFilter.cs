/*
 * Searches the songs anew at each draw with the text in the field, and offers the first matches as
 * buttons. The chosen engine decides which of them can be pressed and which way Play starts them.
 */
using Game.Config;
using Game.Gameplay.TapDriven;
using Game.Profile;
using Game.Ui.Songs;

namespace Game.DevTools;

/// <summary>Finds songs by what is typed, and plays them in any engine, whether they are open or not.</summary>
public sealed class GMSongListFilter : ToolPanel
{
    /// <summary>
    /// Limits the buttons, not the search: with 200 matches the line above reads "60 of 200 found".
    /// </summary>
    private const int MostSongs = 60;
    private const string From = "gm_song_list";

    /// <summary>
    /// Index 0 is today's game, and each earlier engine stands one place after its position in the
    /// enum.
    /// </summary>
    private static readonly string[] engines = ["Today's game", .. Enum.GetNames<EarlierEngine>()];

    private string ip = "";
    private int engine;

    /// <summary>The song ends after a while, with an offer of its pack. Only the earlier engines know that.</summary>
    private bool isTried;

    public override string Title => "Songs";

    public override void Draw(Gui gui)
    {
        gui.Columns(engines.Length);
        for (var i = 0; i < engines.Length; i++)
            if (gui.Button(engines[i], i == engine)) engine = i;
        gui.Columns(1);
        // Not drawn for today's game, though the choice is kept for a return to an earlier engine.
        if (engine > 0 && gui.Button("Only try the song", isTried)) isTried = !isTried;

        var songs = Find(ip);
        gui.Text($"{Math.Min(songs.Count, MostSongs)} of {songs.Count} found", Palette.QuietText);
        if (songs.Exists(song => !CanPlay(song)))
            gui.Text("Notes that were found by listening to a song have no pitches for this engine to read: such songs are for today's game only.", Palette.QuietText);
        gui.Columns(2);
        foreach (var song in songs.Take(MostSongs))
            using (Layout.GUIEnabled(gui, CanPlay(song)))
                if (gui.Button(song.songName)) Play(song);

        gui.Foot();
        gui.Columns(2);
        // Whatever happens in the field leads back to the top, as the list may have changed under
        // the reader.
        if (gui.Wide(3).Field("Title, artist or id", ref ip) != GuiTyping.None) gui.GoToTop();
        if (gui.Button("Top")) gui.GoToTop();
    }

    /// <summary>Those whose title, artist or id holds the text.</summary>
    internal static List<ConfigSongDataItem> Find(string text)
    {
        // Spaces around the text do not count, and an empty text finds every song. The id is
        // compared as text, so 12 also finds 312.
        text = text.Trim();
        return [.. (ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? [])
            .Where(song => Array.Exists([song.songName, song.singerName, song.troveID, $"{song.id}"], it => it.Contains(text, StringComparison.OrdinalIgnoreCase)))];
    }

    private bool CanPlay(ConfigSongDataItem song) => engine == 0 || EarlierGames.CanPlay(song);

    private void Play(ConfigSongDataItem song)
    {
        GMPanel.Instance.ShowGM(false);
        // Takes away the place of today's game: index 2 becomes the engine with the value 1. This
        // needs enum values that count up from 0 without gaps.
        if (engine == 0) SongStart.Play(song, From, song.indexSong);
        else EarlierGames.Open(song, (EarlierEngine)(engine - 1), isTried ? GAME_PLAY_MODE.TRIALTHEMES : GAME_PLAY_MODE.NORMAL);
    }
}
