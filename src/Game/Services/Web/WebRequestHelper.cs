using System.Collections;
using System.Text;
using Stage.Web;

namespace Game.Services;

/// <summary>Sends JSON to a web service.</summary>
public static class WebRequestHelper
{
    /// <summary>A routine that always ends with an answer. Neither what is sent nor what comes back is logged: it may hold tokens.</summary>
    public static IEnumerator Post(string uri, string data, Action<ResponseData>? res)
    {
        using var request = WebRequest.Post(uri, Encoding.UTF8.GetBytes(data), "application/json").Send();
        yield return request;
        var response = new ResponseData();
        if (request.Error == null)
        {
            response.data = request.Text;
        }
        else
        {
            response.error = JsonMapper.ReadOr(request.Text, static () => new ErrorResponseData());
            response.error.statusCode = request.Status;
            GDKDebug.LogWarning($"POST {uri}: {request.Status} {response.error.message}");
        }
        res?.Invoke(response);
    }
}
