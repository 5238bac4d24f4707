using System.Text.Json.Serialization;
using Stage.Device;
using Stage.Storage;

namespace Game.Content;

// Tokens: got with the access key, renewed when the service refuses one as out of date.
public sealed partial class GameService
{
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(15);

    private SdkResponse<InitResponse>? welcome;
    private Task<SdkResponse<InitResponse>>? entering;
    private Task? renewal;

    public InitState State => entering is { IsCompleted: false } ? InitState.Initializing : welcome switch
    {
        null => InitState.Entry,
        { IsSuccess: true } => InitState.Successful,
        _ => InitState.Failed,
    };

    /// <summary>Introduces the game to the service with its access key and keeps the tokens that it gets.</summary>
    public async Task<SdkResponse<InitResponse>> Init(string accessKey)
    {
        if (accessKey.Length == 0) return new(ResultCode.InvalidAccessKey, "Empty or null acccess key");
        AccessKey = accessKey;
        songs.Clear();
        welcome = await Enter(HoneycombEvents.TROVE_INIT, "init", new InitRequest(accessKey, DeviceInfo.UniqueId ?? "", ""));
        if (welcome is { IsSuccess: true, Data: var data })
        {
            GameName = data.game;
            Preferences.SetText(GameIdKey, data.game_id);
            Preferences.SetText(ProductCodeKey, data.product_code);
        }
        log.SendEvent_Init(this, welcome.ErrorMessage);
        return welcome;
    }

    /// <summary>Gets new tokens for those that it has.</summary>
    public Task<SdkResponse<InitResponse>> Refresh() => Enter(HoneycombEvents.TROVE_REFRESH, "refresh", new RefreshRequest(RefreshToken));

    /// <summary>Turns to another service. Only addresses that the settings name are told the key.</summary>
    public async Task<SdkResponse<InitResponse>> UpdateEndpointAndAccessKey(string endpoint, string accessKey)
    {
        if (endpoint.Length == 0) endpoint = await TroveConstant.FindEndpoint();
        if (!await TroveConstant.IsValidEndpoint(endpoint)) return new(ResultCode.InvalidUrl, "This is no address of the content service");
        Endpoint = endpoint;
        return await Init(accessKey);
    }

    /// <summary>Sees to it that the service knows the game, once for all who wait for it.</summary>
    private async Task<SdkResponse<InitResponse>> Begin()
    {
        if (welcome is { IsSuccess: true }) return welcome;
        if (entering is null or { IsCompleted: true }) entering = Find();
        return await entering;

        async Task<SdkResponse<InitResponse>> Find()
        {
            if (Endpoint.Length == 0) Endpoint = await TroveConstant.FindEndpoint();
            HoneycombManager.Initialize(Endpoint);
            return await Init(AccessKey);
        }
    }

    /// <summary>Gets new tokens in whatever way works, once for all calls that were refused meanwhile.</summary>
    private Task Renew()
    {
        return renewal is { IsCompleted: false } ? renewal : renewal = Try();

        async Task Try()
        {
            if (!await InTime(Refresh())) await InTime(Init(AccessKey));
        }
    }

    /// <summary>Whether it went well within the longest wait. An answer that comes later still counts for the calls after it.</summary>
    private static async Task<bool> InTime(Task<SdkResponse<InitResponse>> request) =>
        await Task.WhenAny(request, Task.Delay(longestWait)) == request && (await request).IsSuccess;

    private async Task<SdkResponse<InitResponse>> Enter<T>(string name, string kind, T body)
    {
        var span = Begin(name, kind);
        return End(span, Welcome(await Send(span, kind, "/" + kind, JsonMapper.Write(body))));
    }

    private SdkResponse<InitResponse> Welcome(HttpResponse reply)
    {
        if (reply.HasError) return new(ResultCode.ExceptionFlow, reply.ErrorMessage);
        if (JsonMapper.ReadOr(reply.Data, static () => new InitResponse()) is not { token.Length: > 0 } data) return new(ResultCode.ExceptionFlow, "The reply holds no token");

        Stage.Log.Hide(data.token);
        Stage.Log.Hide(data.refresh_token);
        Preferences.SetText(TokenKey, data.token);
        Preferences.SetText(RefreshTokenKey, data.refresh_token);
        Preferences.SetText(MediaKey, MediaBaseUrl = WithScheme(data.media.TrimEnd('/', '\\') + "/"));
        api.SetHeader(TokenHeader, data.token);
        return new(data);
    }

    private static string WithScheme(string url) => url.StartsWith("http://") || url.StartsWith("https://") ? url : "https://" + url;

    private sealed record InitRequest([property: JsonInclude] string access_key, [property: JsonInclude] string device_id, [property: JsonInclude] string region);

    private sealed record RefreshRequest([property: JsonInclude] string refresh_token);
}
