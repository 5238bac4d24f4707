using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Content;

// The calls to the service's catalogue.
public sealed partial class GameService
{
    private const int Unauthorized = 401;
    private const string NoKey = "No AccessKey to calling API";

    /// <summary>Finds songs. The first page of a playlist is kept, and answers when the service does not.</summary>
    public async Task<SdkResponse<SearchSongResponse>> GetSearchSong(SearchSongRequest wanted)
    {
        var span = Begin(HoneycombEvents.TROVE_GET_SEARCH_SONG, "search").SetSearchSongProperties(wanted);
        return End(span, HasAccessKey ? await Search(span, wanted) : new(ResultCode.InvalidAccessKey, NoKey));
    }

    /// <summary>Finds artists by name, by genre or by how popular they are.</summary>
    public async Task<SdkResponse<ArtistResponse>> SearchArtist(string keyword, SearchArtistType type, int popularityFrom, int popularityTo, string pageToken, string orderBy, int limit)
    {
        var (name, path) = type switch
        {
            SearchArtistType.Genre => (HoneycombEvents.TROVE_SEARCH_ARTIST_BY_ARTIST_GENRE, "/artists".AddQuery("type", "genres").AddQuery("keyvalue", keyword)),
            SearchArtistType.Popularity => (HoneycombEvents.TROVE_SEARCH_ARTIST_BY_ARTIST_POPULARITY,
                "/artists".AddQuery("popularity", $"popularity>={popularityFrom},popularity<={popularityTo}")),
            _ => (HoneycombEvents.TROVE_SEARCH_ARTIST, "/artists".AddQuery("keyword", keyword)),
        };
        var span = Begin(name, "artist");
        if (!HasAccessKey) return End<ArtistResponse>(span, new(ResultCode.InvalidAccessKey, "AccessKey is empty."));
        var reply = await Call<ArtistResponse>(span, "artist", path.AddQuery("page_token", pageToken).AddQuery("language", Language).AddQuery("limit", limit.ToString()).AddQuery("order_by", orderBy));
        return End<ArtistResponse>(span, reply.ResponseCode == HttpResponse.Success ? new(reply) : new(ResultCode.NullResponseData, "ArtistResponse is null"));
    }

    /// <summary>Tells which of the songs may be played.</summary>
    public async Task<SdkResponse<LicenseCheckResponse>> CheckLicenseBySongIds(List<string> songIds)
    {
        var span = Begin(HoneycombEvents.TROVE_LICENSE_CHECK, "license");
        if (!HasAccessKey) return End<LicenseCheckResponse>(span, new(ResultCode.InvalidAccessKey, "AccessKey is empty."));
        var reply = await Call<LicenseCheckResponse>(span, "license", "/license", JsonMapper.Write(new LicenseCheckRequest(songIds)));
        return End<LicenseCheckResponse>(span, reply.ResponseCode == HttpResponse.Success ? new(reply) : new(ResultCode.NullResponseData, reply.ErrorMessage));
    }

    private async Task<SdkResponse<SearchSongResponse>> Search(Activity span, SearchSongRequest wanted)
    {
        var reply = await Call<SearchSongResponse>(span, "search", AddressOf(wanted));
        if (reply.ResponseCode == HttpResponse.Success)
        {
            if (wanted.IsFirstPageOfPlaylist) CachePlaylistService.SavePurePlaylist(wanted.playlist, reply);
            log.SendEvent_Search(this, wanted, reply);
        }
        else if (wanted.IsFirstPageOfPlaylist && await CachePlaylistService.GetCachedPurePlaylist(wanted.playlist) is { } kept)
        {
            reply = kept;
            span.SetSearchResultFromCache();
        }
        else return new(ResultCode.NullResponseData, reply.ErrorMessage);

        span.SetSearchResultCount(reply.total).SetSearchResultOverideCount(OverrideSongParam(reply));
        SortSongsBySongIds(reply, wanted.songIds);
        return new(reply);
    }

    private string AddressOf(SearchSongRequest wanted) => "/search"
        .AddQuery("keyword", wanted.keyword).AddQuery("playlist", wanted.playlist).AddQuery("type", wanted.type)
        .AddQuery("song_params_key", wanted.songParamKey).AddQuery("song_params_value", wanted.songParamValue)
        .AddQuery("page_token", wanted.pageToken)
        .AddQuery("sort_by", wanted.sortBy).AddQuery("sort_type", wanted.sortType == Sort_Type.None ? "" : wanted.sortType.ToString())
        .AddQuery("only_playlist", wanted.isOnlyPlaylist ? "true" : "false")
        .AddQuery("id_list", string.Join(',', wanted.songIds)).AddQuery("include_contents", string.Join(',', wanted.includeContentIds))
        .AddQuery("language", Language).AddQuery("limit", wanted.limit.ToString())
        .AddQuery("where", wanted.where).AddQuery("order_by", wanted.orderBy).AddQuery("extra_fields", wanted.extraFields);

    /// <summary>Brings the songs into the order in which they were asked for; those that nobody asked for come first.</summary>
    private static void SortSongsBySongIds(SearchSongResponse reply, List<string> ids)
    {
        if (ids.Count > 0) reply.data = [.. reply.data.OrderBy(song => ids.IndexOf(song.id))];
    }

    /// <summary>Makes a call and reads its reply. Whatever goes wrong is told in the record.</summary>
    private async Task<T> Call<T>(Activity span, string kind, string path, string? body = null) where T : class, IResponse, new()
    {
        var response = await ExecuteApi(span, kind, path, body);
        T? record = null;
        var (code, error) = (response.ResponseCode, response.ErrorMessage);
        if (!response.HasError)
        {
            try
            {
                // A page of songs is long enough to be felt.
                record = await Task.Run(() => JsonMapper.Read<T>(response.Data));
            }
            catch (JsonException problem)
            {
                (code, error) = (0, problem.Message);
            }
        }
        record ??= new T();
        (record.ResponseCode, record.ErrorMessage) = (code, error);
        return record;
    }

    private async Task<HttpResponse> ExecuteApi(Activity span, string kind, string path, string? body)
    {
        if (await Begin() is { IsSuccess: false, ErrorMessage: var reason }) return HttpResponse.Failed(reason);
        var token = CurrentToken;
        var response = await Send(span, kind, path, body);
        if (response.StatusCode != Unauthorized) return response;

        // Another call may have got new tokens since this one was sent.
        if (token == CurrentToken) await Renew();
        return await Send(span, kind, path, body);
    }

    private sealed record LicenseCheckRequest([property: JsonInclude] List<string> song_ids);
}
