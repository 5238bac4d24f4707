using System.Text;
using System.Text.Json;

namespace Game.Content;

/// <summary>Knows under which name each file of a content song was kept, by slot and by content id.</summary>
public sealed class CacheSongService
{
    private const string FileName = "SongIdSlotIdLocalName.maping";

    private Dictionary<string, Dictionary<string, string>> names = [];
    private bool shouldSave;

    public CacheSongService() => LoadFile();

    public IReadOnlyDictionary<string, Dictionary<string, string>> DictionarySongIdSlotIdLocalName => names;

    /// <summary>The name of a file in the writable folder; empty when there is none.</summary>
    public string GetLocalFileNameBySongIdAndSlotId(string songId, string slotId, string contentId) =>
        names.GetValueOrDefault(songId)?.GetValueOrDefault(contentId.Length > 0 ? contentId : slotId) ?? "";

    public void UpdateSongIdSlotIdLocalName(string songId, string slotId, string localName, string contentId)
    {
        if (!names.TryGetValue(songId, out var files)) names[songId] = files = [];
        files[slotId] = localName;
        if (contentId.Length > 0) files[contentId] = localName;
        shouldSave = true;
    }

    /// <summary>Writes the map in the background when it changed since the last time.</summary>
    public void SaveData()
    {
        if (!shouldSave) return;
        shouldSave = false;
        var text = JsonMapper.Write(names);
        FileService.Write(FileName, text, () => shouldSave = true);
    }

    public void ClearMappingCache() => FileUtilities.DeleteFile(FileName);

    private void LoadFile()
    {
        if (FileUtilities.LoadFile(FileName) is not { } bytes) return;
        try
        {
            names = JsonMapper.Read<Dictionary<string, Dictionary<string, string>>>(Encoding.UTF8.GetString(bytes)) ?? [];
        }
        catch (JsonException e)
        {
            LogV2.LogWarning("Load SongIdLocalPathMap got problem " + e.Message);
        }
    }
}
