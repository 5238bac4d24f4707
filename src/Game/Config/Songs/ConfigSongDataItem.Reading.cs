namespace Game.Config;

// A song from one line of a song list.
public partial class ConfigSongDataItem
{
    private const int Columns = 47;

    private List<string>? songGenres;
    private List<string>? songCountry;

    /// <summary>The genres, from a text such as "classical;piano".</summary>
    public List<string> SongGenres => songGenres ??= TextList.Names(genre);

    /// <summary>The countries where the song is offered; "GL" is everywhere.</summary>
    public List<string> SongCountry => songCountry ??= TextList.Texts(country);

    public bool IsCountrySupport(string code) => SongCountry.Contains(code);

    public void UpdateSongGenre() => _ = SongGenres;

    public void UpdateSongCountry() => _ = SongCountry;

    /// <summary>Fills the record from a line's cells; none when that fails.</summary>
    public ConfigSongDataItem? ReadData(IReadOnlyList<string> cells)
    {
        try
        {
            troveID = "";
            for (var i = 0; i < Math.Min(cells.Count, Columns); i++) ReadColumn(i, cells[i]);
            FillDefaults();
            return this;
        }
        catch (Exception e)
        {
            LogV2.LogError("zeph: Exception when read song data. " + e.Message);
            return null;
        }
    }

    /// <summary>Fills the record from a line of a file of songs to be tried out.</summary>
    public void ParseFromAutoTestFile(IReadOnlyList<string> cells, int index)
    {
        id = index + 20000;
        troveID = "auto_" + id;
        country = "GL";
        songName = cells[1];
        tmpCover = cells[2];
        singerName = cells[3];
        urlAudioFile = cells[4];
        urlPreview = cells[5];
        urlNoteData = cells[6];
        SongListReader.Read(cells[13], ref autoContentSpeed);
        FillDefaults();
        levelUnlock = 1;
    }

    // Some fields have two columns; the later one wins where it is filled.
    private void ReadColumn(int column, string cell)
    {
        switch (column)
        {
            case 0: SongListReader.Read(cell, ref id); break;
            case 1: SongListReader.ReadQuoted(cell, ref songName); break;
            case 2: SongListReader.ReadQuoted(cell, ref singerName); break;
            case 3: SongListReader.ReadQuoted(cell, ref troveID); break;
            case 4: SongListReader.Read(cell, ref urlAudioFile); break;
            case 5: SongListReader.Read(cell, ref urlNoteData); break;
            case 6: SongListReader.Read(cell, ref urlPreview); break;
            case 7:
                SongListReader.Read(cell, ref squareCover);
                SongListReader.Read(cell, ref coverUrl);
                break;
            case 8: SongListReader.Read(cell, ref rawLevelUnlock); break;
            case 9: SongListReader.Read(cell, ref typeSong); break;
            case 14: SongListReader.Read(cell, ref isCrypto); break;
            case 15: SongListReader.Read(cell, ref unlockWithVideo); break;
            case 18: SongListReader.Read(cell, ref forceLinkS3); break;
            case 19: SongListReader.ReadQuoted(cell, ref str_SongClip); break;
            case 20: SongListReader.ReadQuoted(cell, ref str_SongSpeed); break;
            case 21: SongListReader.Read(cell, ref beginDistanceBySecond); break;
            case 22: SongListReader.Read(cell, ref addExtraDistance); break;
            case 23: SongListReader.Read(cell, ref typeSong); break;
            case 24: SongListReader.Read(cell, ref Category); break;
            case 25: SongListReader.Read(cell, ref offer); break;
            case 26: SongListReader.Read(cell, ref artistId); break;
            case 27: SongListReader.Read(cell, ref types_Str); break;
            case 28: SongListReader.Read(cell, ref ActionPhase); break;
            case 29: SongListReader.Read(cell, ref packid); break;
            case 30:
                var changesPitch = isChangePitch ? 1 : 0;
                SongListReader.Read(cell, ref changesPitch);
                isChangePitch = changesPitch == 1;
                break;
            case 31: SongListReader.Read(cell, ref coverUrl); break;
            case 32: SongListReader.ReadQuoted(cell, ref genre); break;
            case 33: SongListReader.Read(cell, ref availableForSOTD); break;
            case 36: SongListReader.Read(cell, ref bgitemsongurl); break;
            case 38: SongListReader.Read(cell, ref popularPos); break;
            case 39: SongListReader.Read(cell, ref squareCover); break;
            case 40: SongListReader.Read(cell, ref troveID); break;
            case 41: SongListReader.Read(cell, ref musicaliztionMidi); break;
            case 42: SongListReader.Read(cell, ref noteTimeUnit); break;
            case 43: SongListReader.Read(cell, ref startTime); break;
            case 44: SongListReader.Read(cell, ref endTime); break;
            case 45: SongListReader.Read(cell, ref country); break;
            case 46: SongListReader.Read(cell, ref autoContentSpeed); break;
        }
    }

    private void FillDefaults()
    {
        if (string.IsNullOrWhiteSpace(str_SongSpeed)) str_SongSpeed = "1;1;1";
        if (string.IsNullOrWhiteSpace(str_SongClip))
        {
            str_SongClip = "0;0;0";
            if (IsHaveStartEndTime()) UpdateSongTrackClip(endTime - startTime);
        }
        if (string.IsNullOrWhiteSpace(types_Str)) types_Str = nameof(SongTypes.UNLOCK_BY_VIDEO);
        if (gameSpeedBegin == 0) gameSpeedBegin = 1;
        if (gameSpeedIncrease == 0) gameSpeedIncrease = 0.25f;
        if (beginDistanceBySecond == 0) beginDistanceBySecond = 1500;
        if (addExtraDistance == 0) addExtraDistance = 1000;
        if (string.IsNullOrWhiteSpace(genre)) genre = "All";
        levelUnlock = rawLevelUnlock == "FREE" ? 1 : -1;
    }
}
