using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>
/// The one record of a song, wherever it came from: a published list, the content service, a pack or the player's own music.
/// It is shared by reference. Key maps and sets by <see cref="GetCorrectSongId"/>, never by the record itself.
/// </summary>
public partial class ConfigSongDataItem : DataItemSongList
{
    public const string RECOMMEND_PLAYLIST_KEY = "reco_playlist_global_v1";
    public const string SONG_KQ_ID = "id";
    private const string OriginalBy = "Original by";

    /// <summary>The genres in order, for songs that come without a cover.</summary>
    public static List<GenreConfigInfo>? cacheGenre;

    /// <summary>The main catalogue in force, for songs that arrive from elsewhere and may already be known.</summary>
    public static ConfigSongData? cacheSongMainList;

    public int id;
    public string songName = "";
    public string singerName = "";
    public int levelUnlock;
    public int priceRuby;
    public int priceCoin;
    public int songLoop;
    public int totalVideoUnlock;
    public float versionNoteData;
    public float versionAudioFile;
    public string urlNoteData = "";
    public string urlAudioFile = "";
    public string urlAudioFile2 = "";
    public string urlPreview = "";
    public int isCrypto;
    public int unlockWithVideo;
    public float gameSpeedBegin = 1;
    public float gameSpeedIncrease = 0.25f;
    public int forceLinkS3 = 1;
    public string str_SongClip = "";
    public string str_SongSpeed = "";
    public float beginDistanceBySecond;
    public float addExtraDistance;
    public string typeSong = "";
    public int Category;
    public float offer;
    public string artistId = "";
    public string types_Str = "";
    public string ActionPhase = "DEFAULT";
    public int packid;
    public bool isChangePitch;
    public string coverUrl = "";
    public string genre = "";
    public int availableForSOTD;
    public int delayTime;
    public string gameMode = "";
    public string bgitemsongurl = "";
    public string Territory = "";
    public int popularPos = 6969;
    public string squareCover = "";
    public string troveID = "";
    public string musicaliztionMidi = "";
    public float noteTimeUnit;
    public string bgCornerImgUrl = "";
    public float startTime;
    public float endTime;
    public string country = "GL";
    public float autoContentSpeed;
    public string rawLevelUnlock = "";
    public string tmpCover = "";
    public int _isLocal;
    public int starsToUnlock;
    public int indexSong = 1;
    public bool isCheckInChart;

    // What the run adds; never part of the stored form.
    [JsonIgnore] public int songBPM;
    [JsonIgnore] public bool highlight;
    [JsonIgnore] public List<string>? reco_song_ids;
    [JsonIgnore] public string? reco_playlist_global_v1;
    [JsonIgnore] public string decade = "";
    [JsonIgnore] public List<(float time, float speed)>? speedByTempo;
    [JsonIgnore] public float speedByHarvex;
    [JsonIgnore] public int indexInList;
    [JsonIgnore] public bool IsSongRecommend;
    [JsonIgnore] public bool IsSetFreeUnlock;
    [JsonIgnore] public Difficulty difficult = Difficulty.Advanced;
    [JsonIgnore] public ChartDataParseItem? chartData;
    [JsonIgnore] public string appleLink = "";
    [JsonIgnore] public bool IsBlueprint;
    [JsonIgnore] public int fakePackid;

    // Looked up thousands of times as a list is installed, which is too much for the reflection behind Enum.Parse.
    private static readonly Dictionary<string, SongTypes> types = Enum.GetValues<SongTypes>()
        .SelectMany(static type => new[] { KeyValuePair.Create(type.ToString(), type), KeyValuePair.Create(((int)type).ToString(), type) })
        .ToDictionary();

    private string? idToString;
    private SongTypes types_S;

    public ConfigSongDataItem() : base(ItemSongType.SONG) { }

    public ConfigSongDataItem(ItemSongType type) : base(type) { }

    public ConfigSongDataItem(int id, string songName, string singerName, int delay, int isLocalFile,
        string urlNoteData, string urlAudioFile, float distance) : this()
    {
        this.id = id;
        this.songName = songName;
        this.singerName = singerName;
        _isLocal = isLocalFile;
        this.urlNoteData = urlNoteData;
        this.urlAudioFile = urlAudioFile;
        beginDistanceBySecond = distance;
    }

    /// <summary>The artist as players read it. Covers of other artists' songs say whose song it was.</summary>
    public Words ShownSinger => singerName.Contains(OriginalBy)
        ? Words.Plain(Localization.Get("639").Replace("[author]", singerName.Replace(OriginalBy, "").Trim()))
        : Words.NameOf("Artist", singerName);

    public string IdToString => idToString ??= id.ToString();

    public bool IsLocalFile => _isLocal == 1;

    public int isLocalFile { get => _isLocal; set => _isLocal = value; }

    public bool UnlockWithVideo => Types_S == SongTypes.UNLOCK_BY_VIDEO;

    /// <summary>The unlock type, read from its name once. One bad row of a published list must not stop the rest: it reads as NONE.</summary>
    public SongTypes Types_S
    {
        get
        {
            if (types_S == SongTypes.NONE && !string.IsNullOrEmpty(types_Str)) types_S = GetTypesFromString(types_Str);
            return types_S;
        }
        set => types_S = value;
    }

    /// <summary>The song's key everywhere in the game: the catalogue id when it has one, else the content id.</summary>
    public string GetCorrectSongId() => id >= 1 ? IdToString : troveID;

    public static SongTypes GetTypesFromString(string name)
    {
        if (types.TryGetValue(name, out var type)) return type;
        LogV2.LogError("Unknown song type: " + name);
        return SongTypes.NONE;
    }

    public bool IsHaveStartEndTime() => startTime != 0 || endTime != 0;

    /// <summary>The unlock type under the name that analytics know it by.</summary>
    public string songTypeAnalyticsName => types_Str.ToLowerInvariant()
        .Replace("pack_popular_nor", "pack_popular")
        .Replace("pack_video", "unlock_by_video")
        .Replace("pack_diamond", "ruby")
        .Replace("pack_coin", "coin");

    public bool IsSongChart() => chartData != null;

    // The game has no event songs; lists still ask.
    public bool IsSongEvent() => false;

    public bool IsSongEventOpenWithBox() => false;

    public bool IsSongDailyRewardEvent() => false;

    public bool IsSongApplicableForCustomMatch(IEnumerable<object>? players) => players != null;

    public bool IsSongPack() => Types_S is SongTypes.PACK or SongTypes.PACK_POPULAR or SongTypes.PACK_POPULAR_NOR;

    public int GetIndexSong() => indexSong;

    public void SetIndexSong(int index) => indexSong = index;

    public override bool Equals(object? other)
    {
        if (other is not ConfigSongDataItem song) return false;
        if (ReferenceEquals(this, song)) return true;
        return id >= 1 && song.id >= 1 ? id == song.id : troveID == song.troveID;
    }

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
