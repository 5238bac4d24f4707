using System.Collections;

namespace Game.Config;

// Reading a list, and making it ready for the player.
public partial class ConfigSongData
{
    // A list of several thousand songs must not hold up the splash screen.
    private const int LinesPerFrame = 65;

    /// <summary>A routine that reads a list over several frames, then tells whether it found any song.</summary>
    public IEnumerator ManualParseDataSequence(string? text, Action<bool>? onParseCompleted)
    {
        var lines = 0;
        foreach (var line in SongListReader.Lines(text ?? ""))
        {
            ReadSong(line, keepWithoutId: true);
            if (++lines % LinesPerFrame == 0) yield return null;
        }

        byTroveID = null;
        foreach (var _ in BuildIndices()) yield return null;
        yield return null;
        onParseCompleted?.Invoke(count > 0);
    }

    /// <summary>Reads a whole list at once; songs without a catalogue id are left out.</summary>
    public bool ManualParseFromString(string text)
    {
        foreach (var line in SongListReader.Lines(text)) ReadSong(line, keepWithoutId: false);
        OnDataLoaded();
        return true;
    }

    public void FixWrongData()
    {
        foreach (var song in records)
        {
            song.urlNoteData = song.urlNoteData.Trim();
            song.urlAudioFile = song.urlAudioFile.Trim();
        }
    }

    /// <summary>Takes out the songs that are not offered in the player's country and hands them to the owner.</summary>
    public void FilterCountry()
    {
        var country = GeoLocationManager.GetCountryCode().ToUpperInvariant();
        if (country.Length == 0) country = "GL";

        var foreign = records.FindAll(IsForeign);
        ConfigManager.Instance.listSongsofOtherCountry = foreign;
        if (foreign.Count == 0) return;

        records.RemoveAll(IsForeign);
        byTroveID = null;

        bool IsForeign(ConfigSongDataItem song) => song.country != "GL" && !song.IsCountrySupport(country);
    }

    /// <summary>Puts the first two songs behind a video; the first only when the tutorial recommends songs for free.</summary>
    public void SwapFirstSongs()
    {
        var isRecommending = ConfigManager.Instance.configsFrb?.TutorialFlow is { freeRecmd: true };
        foreach (var song in records.Take(2).Skip(isRecommending ? 0 : 1))
        {
            song.levelUnlock = -1;
            song.types_Str = nameof(SongTypes.UNLOCK_BY_VIDEO);
            song.Types_S = SongTypes.UNLOCK_BY_VIDEO;
        }
    }

    /// <summary>Enters the list's songs into the summary of every list.</summary>
    public void SummarySongID() => ConfigManager.Instance.ConfigSongDataSummary.Register(this);

    private void ReadSong(string line, bool keepWithoutId)
    {
        if (new ConfigSongDataItem().ReadData(line.Split('\t')) is not { } song)
            LogV2.LogError("Error line = " + line);
        else if (keepWithoutId || song.id != 0)
            records.Add(song);
    }
}
