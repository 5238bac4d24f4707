namespace Game.Config;

/// <summary>A song of the special list, with the countries where it is offered: "all", or a text of lower-case codes.</summary>
[TableRow]
public class ConfigSpecialSongItem
{
    public int index;
    public int id;
    public string name = "";
    public string author = "";
    public string type = "";
    public int value;
    public string country = "";
    public int isLocal;
    public int versionMidi;
    public int versionMP3;
    public string midiURL = "";
    public string mp3URL = "";
    public string previewURL = "";
    public int isCrypto;
    public float speedIncreaseLoop;
    public string songTrackClip = "";
    public string songTrackSpeed = "";
    public int beginDistanceBySecond;
    public int startDistance;
    public int category;
    public string actionPhase = "";
    public bool isChangePitch;
    public string coverURL = "";
    public string troveID = "";

    private ConfigSongDataItem? songItemModel;

    public ConfigSongDataItem GetSongItem() => songItemModel ??= new ConfigSongDataItem
    {
        indexInList = index,
        id = id,
        songName = name,
        singerName = author,
        types_Str = type,
        isLocalFile = isLocal,
        versionNoteData = versionMidi,
        versionAudioFile = versionMP3,
        urlNoteData = midiURL,
        urlAudioFile = mp3URL,
        urlAudioFile2 = mp3URL,
        urlPreview = previewURL,
        isCrypto = isCrypto,
        gameSpeedIncrease = speedIncreaseLoop,
        str_SongClip = songTrackClip,
        str_SongSpeed = songTrackSpeed,
        beginDistanceBySecond = beginDistanceBySecond,
        addExtraDistance = startDistance,
        Category = category,
        ActionPhase = actionPhase,
        isChangePitch = isChangePitch,
        coverUrl = coverURL,
        troveID = troveID,
    };

    public bool SongIsContry(string countryCode) => country.Length > 0 && (country == "all" || country.Contains(countryCode));
}
