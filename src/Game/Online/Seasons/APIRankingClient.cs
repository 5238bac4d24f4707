using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Config;
using Game.Services;
using Stage.Web;

namespace Game.Online;

/// <summary>Carries what the game asks of seasons and tournaments to their services. Every request is answered, on the game's thread.</summary>
public sealed class APIRankingClient
{
    /// <summary>Opens the service that somebody else runs. It never reaches a log.</summary>
    public string accessKey = "";

    /// <param name="url">A whole address, or a place on the game's own server, which knows players by their account.</param>
    /// <param name="data">None for requests that say nothing.</param>
    public async void SendRequest<T>(string url, JsonObject? data, Action<T>? callback) where T : ResultData, new()
    {
        T? answer = null;
        var why = "Error! data couldn't get.";
        try
        {
            var isOwn = !url.Contains("://");
            var address = isOwn ? await OwnServer.Address().ConfigureAwait(false) + url : url;
            if (!isOwn && !IsSafe(address)) throw new InvalidOperationException("The service of the ranking needs an address that begins with https.");

            using var request = WebRequest.PostForm(address, Form(data)).WithHeader("accesskey", accessKey);
            if (isOwn && ParseCloudClient.AccountToken.Length > 0) request.WithHeader("X-Account-Token", ParseCloudClient.AccountToken);
            await request.Send().Finished.ConfigureAwait(false);
            if (request.IsNetworkError || request.Status == 0) LogV2.LogError(LogV2Type.HTTP_REQUEST, why = request.Error ?? why);
            else answer = JsonMapper.Read<T>(request.Text);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            LogV2.LogException(error);
            why = error.Message;
        }
        if (callback != null) MainThread.Do(() => callback(answer ?? new T { detail = why }));
    }

    /// <summary>The key and the names of players are nobody else's business on the way.</summary>
    private static bool IsSafe(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback);

    private IEnumerable<KeyValuePair<string, string>> Form(JsonObject? data)
    {
        yield return new("accessKey", accessKey);
        yield return new("version", GameConsts.VERSION);
        if (data != null) yield return new("data", data.ToJsonString());
    }
}
