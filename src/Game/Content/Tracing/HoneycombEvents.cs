namespace Game.Content;

/// <summary>The names of the content client's steps, as telemetry knows them.</summary>
public static class HoneycombEvents
{
    public const string TROVE_INIT = "trove_init", TROVE_REFRESH = "trove_refresh";
    public const string TROVE_GET_SEARCH_SONG = "trove_get_search_song", TROVE_GET_SONG = "trove_get_song", TROVE_LICENSE_CHECK = "trove_license_check";
    public const string TROVE_SEARCH_ARTIST = "trove_search_artist", TROVE_SEARCH_ARTIST_BY_ARTIST_GENRE = "trove_search_artist_by_artist_genre",
        TROVE_SEARCH_ARTIST_BY_ARTIST_POPULARITY = "trove_search_artist_by_artist_popularity";
    public const string TROVE_CALL_API = "trove_call_api", TROVE_API_REQUEST = "trove_api_request", TROVE_API_RESPONSE = "trove_api_response",
        TROVE_RESPONSE_HANDLER = "trove_response_handler";
    public const string TROVE_DOWNLOAD_CONTENT = "trove_download_content", TROVE_DOWNLOAD_ARTIST_CONTENT = "trove_download_artist_content",
        TROVE_GET_SONG_CONTENTS = "trove_get_song_contents", TROVE_DOWNLOAD_FILE = "trove_download_file";
    public const string TROVE_WEBCLIENT_DOWNLOAD = "trove_webclient_download", TROVE_WEBCLIENT_DOWNLOAD_BACKUP = "trove_webclient_download_backup";
    public const string TROVE_ENGINEWEBREQUEST_DOWNLOAD = "trove_enginewebrequest_download",
        TROVE_ENGINEWEBREQUEST_DOWNLOAD_BACKUP = "trove_enginewebrequest_download_backup";
    public const string TROVE_SET_OVERRIDE_DATA = "trove_set_override_data";
}
