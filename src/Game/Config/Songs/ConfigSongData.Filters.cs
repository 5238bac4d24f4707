namespace Game.Config;

// The filter tabs above a song list.
public partial class ConfigSongData
{
    private const string RamadanCountries = "SA;PK;AE;IQ;TR;QA;SY;EG;KW;LB;MA;ID;MV";

    private readonly Dictionary<string, List<ConfigSongDataItem>> cachedSongListFilter = [];
    private List<KeyValuePair<string, string>>? keyValuePairsGerneFilterCountry;

    /// <summary>Each filter with the name it shows, in order. Two letters are a country, anything else is a genre.</summary>
    public static readonly IReadOnlyList<KeyValuePair<string, string>> keyValuePairsGerneFilter =
    [
        new("All", "All"), new("MX", "Mexicana"), new("BR", "Brasileira"), new("TR", "Türkçe"), new("IN", "हिंदी"),
        new("VN", "Việt Nam"), new("TH", "แบบไทย"), new("FR", "Français"), new("ID", "Bahasa"), new("DE", "Deutsch"),
        new("RU", "Русский"), new("IT", "Italiano"), new("AU", "Australian"), new("BE", "Belgen"), new("ES", "Español"),
        new("NL", "Nederlands"), new("IL", "יִשׂרְאֵלִי"), new("AT", "Österreichisch"), new("AR", "Argentino"),
        new("Ramadan", "Ramadan"), new("Kpop", "Kpop"), new("USUK", "US-UK"), new("TikTok", "TikTok"), new("Jpop", "Anime/Jpop"),
        new("EDM", "EDM"), new("Country", "Country"), new("Hiphop", "Hiphop"), new("Dance", "Dance"), new("Pop", "Pop"),
        new("Children", "Children"), new("Classical", "Classical"), new("Others", "Others"),
    ];

    /// <summary>The songs under a filter; the same list every time.</summary>
    public List<ConfigSongDataItem> GetSongListFilter2(string filterName)
    {
        if (!cachedSongListFilter.TryGetValue(filterName, out var songs))
            cachedSongListFilter[filterName] = songs = filterName == "All" ? GetAllSong() : records.FindAll(song => song.SongGenres.Contains(filterName));
        return songs;
    }

    /// <summary>The filters that have songs for this player.</summary>
    public List<KeyValuePair<string, string>> GetFilterSongTab()
    {
        if (keyValuePairsGerneFilterCountry != null) return keyValuePairsGerneFilterCountry;

        var country = GeoLocationManager.GetCountryCode().ToUpperInvariant();
        var main = ConfigManager.Instance.configSongData ?? this;
        return keyValuePairsGerneFilterCountry = [.. keyValuePairsGerneFilter.Where(filter => IsForPlayer(filter.Key) && main.GetSongListFilter2(filter.Key).Count > 0)];

        bool IsForPlayer(string name) => name.Length < 3 ? name == country : name != "Ramadan" || RamadanCountries.Contains(country);
    }

    /// <summary>Songs whose title or artist contains the text; every song for an empty one.</summary>
    public List<ConfigSongDataItem> FilterSong(string text)
    {
        text = text.Trim().ToLowerInvariant();
        return text.Length == 0 ? records : records.FindAll(song => ValidatorItemFilter(song, text));
    }

    public static bool ValidatorItemFilter(ConfigSongDataItem song, string text) =>
        song.songName.ToLowerInvariant().Contains(text) || song.singerName.ToLowerInvariant().Contains(text);

    /// <summary>The songs whose licence covers the country.</summary>
    public List<ConfigSongDataItem> GetSongListByCountry(string countryCode) => countryCode switch
    {
        "cn" => records.FindAll(static song => song.Territory is "Free" or "Global" or "China"),
        "jp" => records.FindAll(static song => song.Territory != "China"),
        _ => records.FindAll(static song => song.Territory is "Free" or "Global" or "Global (ex China)"),
    };
}
