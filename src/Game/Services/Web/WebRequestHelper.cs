using System.Collections;
using System.Text;
using Stage.Web;

namespace Game.Services;

/// <summary>Sends JSON to a web service.</summary>
public static class WebRequestHelper
{
    private const string Json = "application/json";

    /// <summary>A routine that always ends with an answer. Neither what is sent nor what comes back is logged: it may hold tokens.</summary>
    public static IEnumerator Post(string uri, string data, Action<ResponseData>? res, IReadOnlyDictionary<string, string>? headers = null)
    {
        var request = WebRequest.Post(uri, Encoding.UTF8.GetBytes(data), Json);
        foreach (var (name, value) in headers ?? new Dictionary<string, string>()) request.WithHeader(name, value);
        return Send(request, res);
    }

    public static IEnumerator Get(string uri, string token, Action<ResponseData>? res) => Send(WebRequest.Get(uri).WithHeader("Authorization", "bearer " + token), res);

    public static IEnumerator Put(string uri, string token, string data, Action<ResponseData>? res) =>
        Send(WebRequest.Put(uri, Encoding.UTF8.GetBytes(data), Json).WithHeader("Authorization", "bearer " + token), res);

    private static IEnumerator Send(WebRequest request, Action<ResponseData>? res)
    {
        using var sent = request.Send();
        yield return sent;
        var response = new ResponseData();
        if (sent.Error == null)
        {
            response.data = sent.Text;
        }
        else
        {
            response.error = JsonMapper.ReadOr(sent.Text, static () => new ErrorResponseData());
            response.error.statusCode = sent.Status;
            GDKDebug.LogWarning($"{sent.Url}: {sent.Status} {response.error.message}");
        }
        res?.Invoke(response);
    }
}
