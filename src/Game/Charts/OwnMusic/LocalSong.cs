using System.Text;
using System.Text.Json;
using Game.Config;
using Game.Profile;
using Stage.Storage;
using static Game.Ui.Songs.LocalSongPack;

namespace Game.Charts.OwnMusic;

/// <summary>The songs that the player brought along, and what the player did with them.</summary>
public static class LocalSong
{
    /// <summary>Ids from here on belong to the player's own songs.</summary>
    public const int START_ID = 100000;
    private const string FILE_PATH = "localSongPack";
    private const string PLAYER_DATA_FILE_PATH = "localSongPlayerData";
    private const string Tag = LogV2Type.LOAD_SONG_DATA;

    /// <summary>None until <see cref="Init"/>, as is the next.</summary>
    public static LocalSongPackData? LocalSongPackData { get; private set; }

    public static LocalSongPlayerData? PlayerData { get; private set; }

    public static bool IsActiveLocalSong => AbtestController.Instance.GetOptionAb(ABName.AB_LOCAL_SONG) != -1;

    public static void Init()
    {
        LocalSongPackData = Read<LocalSongPackData>(FILE_PATH);
        PlayerData = Read<LocalSongPlayerData>(PLAYER_DATA_FILE_PATH);
        // Songs that were imported before their tempo was kept with them.
        foreach (var song in LocalSongPackData.songDataItems)
            if (song.bpm == 0) song.bpm = AudioNoteGenerator.TempoOf(song.urlAudioFile);
    }

    public static bool IsExist(string audioPath) => Find(audioPath) != null;

    /// <summary>Adds a song at the front; one that is there already is given back unchanged.</summary>
    /// <param name="audioPath">"file://" and the absolute path.</param>
    public static LocalSongItem? AddLocalSong(string audioPath)
    {
        if (string.IsNullOrEmpty(audioPath) || LocalSongPackData is not { } pack) return null;
        if (Find(audioPath) is { } present) return present;

        var songs = pack.songDataItems;
        var song = new LocalSongItem
        {
            id = songs.Count == 0 ? START_ID : songs.Max(item => item.id) + 1,
            urlAudioFile = audioPath,
            songName = Path.GetFileNameWithoutExtension(audioPath),
            bpm = AudioNoteGenerator.TempoOf(audioPath),
        };
        songs.Insert(0, song);
        pack.isExpanded = true;
        for (var i = 0; i < songs.Count; i++) songs[i].index = i + 1;

        Save();
        MessageBus.Annouce(MessageBusType.LocalSongDataChanged);
        return song;
    }

    public static bool Save() => Save(FILE_PATH, LocalSongPackData);

    public static bool Save<T>(string fileName, T? data) where T : class
    {
        if (data == null) return false;
        var json = JsonMapper.Write(data);
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes(FileUtilities.EncodeData(json)), fileName);
        LogV2.Log(Tag, $"{fileName} ---> saved: {json}");
        return true;
    }

    /// <summary>The decoded text of a store file; empty when there is none.</summary>
    public static string Load(string fileName)
    {
        if (FileUtilities.LoadFile(fileName) is not { } bytes) return "";
        var text = Encoding.UTF8.GetString(bytes);
        LogV2.Log(Tag, $"{fileName} ---> loaded: {text}");
        return FileUtilities.DecodeData(text);
    }

    public static bool IsFavorite(int id) => PlayerData?.favoritedSongs.Contains(id) ?? false;

    public static void SetFavorite(int id, bool favorite)
    {
        if (PlayerData is not { } player || player.favoritedSongs.Contains(id) == favorite) return;

        if (favorite) player.favoritedSongs.Add(id);
        else player.favoritedSongs.Remove(id);
        Save(PLAYER_DATA_FILE_PATH, player);
        MessageBus.Annouce(MessageBusType.FavoriteChanged);
    }

    public static PlayerSongModel? GetSongData(int id) => PlayerData?.songs.Find(song => song.id == id);

    /// <summary>Keeps the best of a song's runs; true when anything was better.</summary>
    public static bool UpdateSongData(int id, int crown, int star, int score, bool isWatchRewarded)
    {
        if (GetSongData(id) is not { } song) return false;

        var before = (song.score, song.star, song.crown, song.isWatchRewarded);
        song.score = Math.Max(song.score, score);
        if (crown > song.crown || star > song.star) song.star = star;
        song.crown = Math.Max(song.crown, crown);
        song.isWatchRewarded = isWatchRewarded;
        return before != (song.score, song.star, song.crown, song.isWatchRewarded) && Save(PLAYER_DATA_FILE_PATH, PlayerData);
    }

    private static LocalSongItem? Find(string audioPath) =>
        LocalSongPackData?.songDataItems.Find(song => string.Equals(song.urlAudioFile, audioPath, StringComparison.Ordinal));

    /// <summary>A store that cannot be read is kept aside: the next import writes over it.</summary>
    private static T Read<T>(string fileName) where T : class, new()
    {
        try
        {
            return JsonMapper.Read<T>(Load(fileName)) ?? new T();
        }
        catch (JsonException e)
        {
            LogV2.LogError($"{fileName} cannot be read: {e.Message}");
            SafeFile.SetAside(FileUtilities.GetWritablePath(fileName));
            return new T();
        }
    }
}
