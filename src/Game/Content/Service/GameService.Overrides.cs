namespace Game.Content;

// A table of the game's own that changes the columns which the service keeps for songs.
public sealed partial class GameService
{
    private SongReaderCSV? overrides;

    /// <summary>Takes a table with a column of song ids. One that makes no sense changes nothing.</summary>
    public void SetOverrideData(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        if (SongReaderCSV.ReadFromText(text) is { } read) overrides = read;
        else TroveDebug.Warning("Invalid CSV format or invalid troveId header");
    }

    private void OverrideSongParam(SearchSongResponse reply)
    {
        if (overrides == null) return;
        foreach (var song in reply.data) ReplaceSongParam(overrides.GetSongParams(song.id), song);
    }

    /// <summary>Columns that the song has get the new value, the others are added.</summary>
    private static void ReplaceSongParam(List<SongParam> changed, SongData song)
    {
        foreach (var column in changed)
        {
            if (song.song_params.Find(known => known?.key == column.key) is { } known) known.value = column.value;
            else song.song_params.Add(column);
        }
    }
}
