namespace Game.Content;

/// <summary>The steps that fill a search.</summary>
public static class TroveSearchExtensions
{
    public static TroveSearchAction Keyword(this TroveSearchAction search, string keyword) => search.With(request => request.keyword = keyword);

    /// <param name="type">One of <see cref="TroveSearchType"/>.</param>
    public static TroveSearchAction Type(this TroveSearchAction search, string type) => search.With(request => request.type = type);

    public static TroveSearchAction InPlaylist(this TroveSearchAction search, string playlist) => search.With(request => request.playlist = playlist);

    /// <summary>Nothing but the playlist's own songs.</summary>
    public static TroveSearchAction IsOnlyPlaylist(this TroveSearchAction search, bool isOnly) => search.With(request => request.isOnlyPlaylist = isOnly);

    public static TroveSearchAction SongIds(this TroveSearchAction search, List<string> ids) => search.With(request => request.songIds = ids);

    public static TroveSearchAction IncludeContentIds(this TroveSearchAction search, List<string> ids) => search.With(request => request.includeContentIds = ids);

    public static TroveSearchAction ParamKey(this TroveSearchAction search, string key) => search.With(request => request.songParamKey = key);

    public static TroveSearchAction ParamValue(this TroveSearchAction search, string value) => search.With(request => request.songParamValue = value);

    public static TroveSearchAction ExtraFields(this TroveSearchAction search, string fields) => search.With(request => request.extraFields = fields);

    public static TroveSearchAction PageToken(this TroveSearchAction search, string token) => search.With(request => request.pageToken = token);

    public static TroveSearchAction Limit(this TroveSearchAction search, int limit) => search.With(request => request.limit = limit);

    public static TroveSearchAction Where(this TroveSearchAction search, string condition) => search.With(request => request.where = condition);

    /// <param name="order">Such as "song_popularity:DESC".</param>
    public static TroveSearchAction OrderBy(this TroveSearchAction search, string order) => search.With(request => request.orderBy = order);

    public static TroveSearchAction SortBy(this TroveSearchAction search, string field, Sort_Type direction) =>
        search.With(request => (request.sortBy, request.sortType) = (field, direction));

    public static TroveSearchAction SortBy_SongParam(this TroveSearchAction search, Sort_Type direction, string key) => search.SortBy("song_params." + key, direction);

    public static TroveSearchAction OnError(this TroveSearchAction search, Action<string>? onError)
    {
        search.SearchError = onError;
        return search;
    }

    public static TroveSearchAction OnSuccess(this TroveSearchAction search, Action<SearchSongResponse>? onSuccess)
    {
        search.SearchSuccess = onSuccess;
        return search;
    }

    private static TroveSearchAction With(this TroveSearchAction search, Action<SearchSongRequest> set)
    {
        set(search.Request);
        return search;
    }
}
