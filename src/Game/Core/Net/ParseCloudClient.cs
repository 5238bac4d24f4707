using Stage.Storage;
using Stage.Web;

namespace Game.Core;

/// <summary>
/// Calls the functions of the game's own server. Every outcome is a <see cref="CloudResultData{T}"/>, being offline too;
/// the task fails only when the reply cannot be read. Address and application are the settings "CloudUrl" and "CloudApplication".
/// </summary>
public sealed class ParseCloudClient : SingletonMono<ParseCloudClient>
{
    public const int NetworkErrorCode = -101;
    private const string defaultApplication = "NC3_V2_APPLE";
    private static readonly float patience = new ServerConfig().timeout;

    /// <summary>The server's base address, ending in "/"; empty while there is none.</summary>
    public string serverURL = Settings.Get("CloudUrl", "");

    public string applicationID = Settings.Get("CloudApplication", defaultApplication);

    /// <summary>Tells the address when a call is made and <see cref="serverURL"/> is empty; it may start a server first.</summary>
    public static Func<Task<string>>? FindServer { get; set; }

    /// <summary>Stands for the player's account and goes along with each call. It never reaches a log.</summary>
    public static string AccountToken { get; set; } = "";

    public bool isInit { get; private set; }

    /// <summary>Takes the server that the remote configuration names instead of the one in the settings.</summary>
    /// <param name="parseUrl">Of the remote configuration.</param>
    public void Init(string? parseUrl)
    {
        if (isInit)
            return;

        serverURL = $"{parseUrl}/{defaultApplication}/parse/";
        applicationID = defaultApplication;
        LogV2.Log("Connect to Server Parse:" + serverURL);
        isInit = true;
    }

    /// <summary>
    /// With a map as result type, the result is the reply's "result" when that is a JSON object; with any other type the
    /// reply is read like a record.
    /// </summary>
    public async Task<CloudResultData<T>> CallCloudFunctionAsync<T>(string cloudName, IReadOnlyDictionary<string, object?> parameters) =>
        await CallCloudFunctionAsync<T>(cloudName, CloudJson.Encode(parameters)).ConfigureAwait(false);

    /// <inheritdoc cref="CallCloudFunctionAsync{T}(string, IReadOnlyDictionary{string, object})"/>
    public async Task<CloudResultData<T>> CallCloudFunctionAsync<T>(string cloudName, string json)
    {
        using var request = await Send(cloudName, json).ConfigureAwait(false);
        if (request.IsNetworkError || request.Status == 0)
            return Unreached<T>(request);

        return typeof(T).IsAssignableFrom(typeof(Dictionary<string, object?>)) ? ReadMap<T>(request.Text) : Read<T>(request.Text);
    }

    /// <summary>Reads the reply like a record, whatever the result type.</summary>
    public async Task<CloudResultData<T>> CallCloudFunctionConvertAsync<T>(string cloudName, IReadOnlyDictionary<string, object?> parameters) =>
        await CallCloudFunctionConvertAsync<T>(cloudName, CloudJson.Encode(parameters)).ConfigureAwait(false);

    /// <inheritdoc cref="CallCloudFunctionConvertAsync{T}(string, IReadOnlyDictionary{string, object})"/>
    public async Task<CloudResultData<T>> CallCloudFunctionConvertAsync<T>(string cloudName, string json)
    {
        using var request = await Send(cloudName, json).ConfigureAwait(false);
        return request.IsNetworkError || request.Status == 0 ? Unreached<T>(request) : Read<T>(request.Text);
    }

    private async Task<WebRequest> Send(string cloudName, string json)
    {
        var address = serverURL.Length == 0 && FindServer != null ? await FindServer().ConfigureAwait(false) : serverURL;
        var request = WebRequest.Post($"{address}functions/{Uri.EscapeDataString(cloudName)}", System.Text.Encoding.UTF8.GetBytes(json), "application/json")
            .WithHeader("X-Parse-Application-Id", applicationID)
            .WithPatience(patience);
        if (AccountToken.Length > 0) request.WithHeader("X-Account-Token", AccountToken);
        await request.Send().Finished.ConfigureAwait(false);
        return request;
    }

    private static CloudResultData<T> Unreached<T>(WebRequest request)
    {
        LogV2.LogError(LogV2Type.HTTP_REQUEST, $"Error While Sending url: {request.Url} error: {request.Error}");
        return new CloudResultData<T>(NetworkErrorCode, "NetworkError : " + request.Error);
    }

    private static CloudResultData<T> Read<T>(string reply) =>
        JsonMapper.Read<CloudResultData<T>>(reply) ?? throw new System.Text.Json.JsonException("The reply is empty");

    private static CloudResultData<T> ReadMap<T>(string reply)
    {
        var map = CloudJson.Decode(reply);
        return new CloudResultData<T>((int)(map.GetValueOrDefault("code") as long? ?? 0), map.GetValueOrDefault("error") as string)
        {
            result = map.GetValueOrDefault("result") is Dictionary<string, object?> result ? (T)(object)result : default,
        };
    }
}
