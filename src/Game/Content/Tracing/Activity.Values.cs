namespace Game.Content;

// What can be noted of a step.
public sealed partial class Activity
{
    /// <summary>Anything else, under a name of its own. What has a value keeps it.</summary>
    public Activity SetAttribute(string key, string value)
    {
        Trace.Fields.TryAdd(key, value);
        return this;
    }

    public Activity SetServiceName(string service) => Set("service.name", service);

    public Activity SetEndpoint(string url) => Set("endpoint", url);

    public Activity SetSongId(string id) => Set("song_id", id);

    public Activity SetSlotId(string id) => Set("slot_id", id);

    public Activity SetSongName(string name) => Set("download.song_name", name);

    public Activity SetFileType(string type) => Set("download.file_type", type);

    /// <param name="source">Scheme and host.</param>
    public Activity SetDownloadCDN(string source) => Set("download.cdn", source);

    public Activity SetDownloadLink(string link) => Set("download.download_link", link);

    public Activity SetDownloadMethod(string method) => Set("download.method", method);

    /// <param name="condition">"trove_local" or "trove_remote".</param>
    public Activity SetDownloadCondition(string condition) => Set("download.condition", condition);

    public Activity SetDownloadRetryTime(int repeats) => Set("download.retry_time", repeats);

    public Activity SetTimeToFirstByte_Milisec(int milliseconds) => Set("download.ttfb_ms", milliseconds);

    /// <summary>What a download brought, with the speed that follows from it.</summary>
    public Activity SetCompleteTime(int milliseconds, int bytes) => Set("download.complete_time_ms", milliseconds)
        .Set("download.file_size_bytes", bytes).Set("download.download_speed_bps", milliseconds > 0 ? (int)(bytes * 1000L / milliseconds) : 0);

    public Activity SetSearchSongProperties(SearchSongRequest wanted) => Set("search.keyword", wanted.keyword).Set("search.playlist", wanted.playlist)
        .Set("search.type", wanted.type).Set("search.where", wanted.where).Set("search.orderBy", wanted.orderBy).Set("search.sortBy", wanted.sortBy)
        .Set("search.sortType", wanted.sortType.ToString()).Set("search.limit", wanted.limit.ToString()).Set("search.search_token", wanted.pageToken);

    public Activity SetSearchResultCount(int count) => Set("search.result.count", count < 1 ? "null" : count.ToString());

    public Activity SetSearchResultFromCache() => Set("search.result.from_cache", true);

    public Activity SetSearchResultOverideCount(int songs) => Set("search.result.overrided_count", songs);

    /// <summary>The table of the game's own that changes columns of songs.</summary>
    public Activity SetOverrideData(string text, int songs) => Set("override.data_hash", Utils.GetHashSHA(text))
        .Set("override.data_size_byte", text.Length).Set("override.song_count", songs);

    public Activity SetResultCode(ResultCode code) => Set("result.code", (int)code).Set("result.message", code.ToString());

    public Activity SetRequestData(string method, string path) => Set("request.method", method).Set("request.path", path);

    public Activity SetResponseCode(int code, string message, string detail) =>
        Set("response.code", code).Set("response.message", message).Set("response.detail", detail);

    /// <summary>The status of a reply says something of every step that it was asked for.</summary>
    public Activity SetStatusCode(int code)
    {
        for (var step = this; step != null; step = step.Parent) step.Set("response.status_code", code.ToString());
        return this;
    }

    private Activity Set(string key, object value)
    {
        Trace.Fields[key] = value;
        return this;
    }
}
