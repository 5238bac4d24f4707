namespace Game.Config;

// The names under which a song's downloads are kept.
public partial class ConfigSongDataItem
{
    /// <summary>Where the notes are that this player gets.</summary>
    public string NoteDataUrl =>
        ConfigManager.Instance.configsFrb is { MusicalizationConfig.generalEnabled: true } && !string.IsNullOrWhiteSpace(musicaliztionMidi) ? musicaliztionMidi : urlNoteData;

    public string GetAudioFileName() => CacheName(urlAudioFile, versionAudioFile);

    public string GetNoteDataName() => CacheName(NoteDataUrl, versionNoteData);

    public string GetAudioPreviewFileName() => CacheName(urlPreview, 0);

    public string GetLocalAudioFilePath() => FileUtilities.GetWritablePath(GetAudioFileName());

    public string GetLocalNoteDataPath() => FileUtilities.GetWritablePath(GetNoteDataName());

    /// <summary>The preview's path, or that of the full recording when the song has no preview of its own.</summary>
    public string GetLocalAudioPreviewFilePath() =>
        string.IsNullOrWhiteSpace(urlPreview) ? GetLocalAudioFilePath() : FileUtilities.GetWritablePath(GetAudioPreviewFileName());

    private string CacheName(string url, float version)
    {
        var file = url.Replace("%", "").Replace("\"", "");
        file = file[(file.LastIndexOfAny(['/', '\\']) + 1)..].Replace('+', '_');
        // An address may carry a query, and a disk refuses some of its characters.
        foreach (var illegal in Illegal) file = file.Replace(illegal, '_');
        return (version > 0 ? (int)version + "_" : "") + id + "_" + file;
    }

    private const string Illegal = ":*?<>|\0";
}
