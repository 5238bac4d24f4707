using Game.Services;
using Stage.Device;

namespace Game.Content;

/// <summary>Tells analytics what the content client does.</summary>
public sealed class LogService
{
    // What the analytics service takes.
    private const int LongestText = 100;

    public bool IsEnabled { get; set; } = true;

    public void SendEvent_Init(GameService service, string failure) => Log("trove_init",
        ("endpoint_path", service.Endpoint + "/init"), ("endpoint_hostname", Utils.GetCDNInformation(service.Endpoint)),
        ("game_id", service.GameId), ("game_name", service.GameName), ("product_code", service.ProductCode),
        ("media_base_url", service.MediaBaseUrl), ("failure_reason", failure));

    public void SendEvent_Search(GameService service, SearchSongRequest wanted, SearchSongResponse reply) => Log("trove_search",
        ("endpoint_path", service.Endpoint + "/search"), ("endpoint_hostname", Utils.GetCDNInformation(service.Endpoint)),
        ("search_token", wanted.pageToken), ("result_count", reply.total), ("result_per_page", reply.data.Count),
        ("result_cache_succeeded", wanted.IsFirstPageOfPlaylist));

    public void SendEvent_DownloadContent_Start(string fileType, SingleSongResponse song, string source) => Log("trove_download_content_start",
        ("file_type", fileType), ("song_id", song.id), ("song_name", song.name), ("download_CDN", source));

    public void SendEvent_DownloadContent_Success(string fileType, SingleSongResponse song, string source, int milliseconds, int retries, long size) => Log("trove_download_content_success",
        ("file_type", fileType), ("song_id", song.id), ("song_name", song.name), ("download_CDN", source),
        ("complete_time", milliseconds), ("retry_time", retries), ("file_size", size), ("download_speed", SpeedOf(size, milliseconds)));

    public void SendEvent_DownloadContent_Fail(string fileType, SingleSongResponse song, string source, string reason) => Log("trove_download_content_fail",
        ("file_type", fileType), ("song_id", song.id), ("song_name", song.name), ("download_CDN", source), ("reason", reason));

    /// <param name="condition">"trove_local" or "trove_remote".</param>
    public void SendEvent_GetSongContent_Condition(string fileType, string songId, string source, string condition) => Log("trove_get_content_condition",
        ("file_type", fileType), ("song_id", songId), ("download_CDN", source), ("download_condition", condition));

    public void SendEvent_GetSongContent_Result(string fileType, string songId, string source, bool isSuccess) => Log("trove_get_content_result",
        ("file_type", fileType), ("song_id", songId), ("download_CDN", source), ("result", isSuccess ? "trove_result_success" : "trove_result_fail"));

    internal static string SpeedOf(long size, int milliseconds) => milliseconds < 1 ? "0.00KB/s" : $"{size / 1024.0 / (milliseconds / 1000.0):0.00}KB/s";

    private void Log(string name, params ReadOnlySpan<(string Key, object Value)> values)
    {
        if (!IsEnabled) return;
        var parameters = new Dictionary<string, object>
        {
            ["device_ts"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), ["trove_version"] = TroveConstant.VERSION,
            ["device_model"] = DeviceInfo.Model, ["operating_system"] = DeviceInfo.System, ["locale"] = DeviceLanguage.Tag,
        };
        foreach (var (key, value) in values)
        {
            if (value is not string text) parameters[key] = value;
            else if (text.Length is > 0 and <= LongestText) parameters[key] = text;
        }
        OutsideServices.Analytics.LogEvent(name, parameters);
    }
}
