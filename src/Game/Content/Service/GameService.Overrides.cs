namespace Game.Content;

// A table of the game's own that changes the columns which the service keeps for songs.
public sealed partial class GameService
{
    private SongReaderCSV? overrides;

    /// <summary>Takes a table with a column of song ids. One that makes no sense changes nothing.</summary>
    public void SetOverrideData(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        var span = Begin(HoneycombEvents.TROVE_SET_OVERRIDE_DATA, "init");
        var read = SongReaderCSV.ReadFromText(text);
        overrides = read ?? overrides;
        span.SetOverrideData(text, read?.SongCount ?? 0).FinishSpan(read == null ? "Invalid CSV format or invalid troveId header" : "");
        if (read == null) TroveDebug.Warning("Invalid CSV format or invalid troveId header");
    }

    /// <returns>How many songs had a column that the table changes.</returns>
    private int OverrideSongParam(SearchSongResponse reply) => overrides == null ? 0 : reply.data.Count(song => ReplaceSongParam(overrides.GetSongParams(song.id), song));

    /// <summary>Columns that the song has get the new value, the others are added.</summary>
    private static bool ReplaceSongParam(List<SongParam> changed, SongData song)
    {
        var isKnown = false;
        foreach (var column in changed)
        {
            if (song.song_params.Find(known => known?.key == column.key) is { } known) (known.value, isKnown) = (column.value, true);
            else song.song_params.Add(column);
        }
        return isKnown;
    }
}
