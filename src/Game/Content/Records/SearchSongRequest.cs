namespace Game.Content;

/// <summary>What a search for songs asks for.</summary>
public sealed class SearchSongRequest
{
    public string keyword = "";

    /// <summary>What the keyword is: see <see cref="TroveSearchType"/>. Empty for a search in everything.</summary>
    public string type = "";

    public string playlist = "";
    public string songParamKey = "";
    public string songParamValue = "";
    public List<string> songIds = [];

    /// <summary>Files whose songs are meant.</summary>
    public List<string> includeContentIds = [];

    public string pageToken = "";
    public string sortBy = "";
    public Sort_Type sortType;
    public bool isOnlyPlaylist;

    /// <summary>Conditions such as "music_genres!=Pop", with commas between them.</summary>
    public string where = "";

    public string orderBy = "";
    public string extraFields = "";
    public int limit = TroveConstant.SONG_PER_PAGE;

    /// <summary>The first page of a whole playlist: the one kind of answer that is kept.</summary>
    public bool IsFirstPageOfPlaylist => !string.IsNullOrWhiteSpace(playlist)
        && string.IsNullOrWhiteSpace(keyword + type + songParamKey + pageToken) && songIds.Count == 0;
}
