using System.Text;
using Stage.Web;

namespace Game.Content;

/// <summary>Sends the requests of the content client, with the headers that all of them carry.</summary>
public sealed class RestAPIHandlerAsync
{
    private const double PatienceInSeconds = 60;
    private const int Ok = 200, TimedOut = 408;

    private readonly Dictionary<string, string> headers = new(StringComparer.OrdinalIgnoreCase);

    public void SetHeader(string name, string value) => headers[name] = value;

    public void RemoveHeader(string name) => headers.Remove(name);

    /// <summary>Posts the JSON text when there is one, else gets. Headers that change later do not touch it.</summary>
    public async Task<HttpResponse> AsyncCallApi(string url, string? json = null)
    {
        if (!Utils.CanReach(url)) return HttpResponse.Failed("No internet connection to call api");
        using var request = json == null ? WebRequest.Get(url) : WebRequest.Post(url, Encoding.UTF8.GetBytes(json), "application/json");
        foreach (var (name, value) in headers) request.WithHeader(name, value);
        await request.WithPatience(PatienceInSeconds).Send().Finished.ConfigureAwait(false);

        // The address may hold what somebody typed, the reply may hold tokens: neither is logged.
        if (request.Status == Ok && request.Error == null) return new HttpResponse(request.Text, Ok, HttpResponse.Success) { Observability = Observability.Of(request) };
        if (request.Status != 0 && !request.IsNetworkError) return Refusal(request.Text, request.Status);
        return request.Error == WebRequest.TimedOut ? HttpResponse.Failed("Request timeout", TimedOut) : HttpResponse.Failed(request.Error ?? "");
    }

    private static HttpResponse Refusal(string body, int status)
    {
        var error = JsonMapper.ReadOr(body, static () => new ErrorResponse()).error;
        return error is { code: > 0 }
            ? new HttpResponse(body, status, error.code == HttpResponse.Success ? (int)ResultCode.ServerUnknownError : error.code, error.message, error.detail)
            : new HttpResponse(body, status, (int)ResultCode.ServerUnknownError, "Server Unknown Error");
    }
}
