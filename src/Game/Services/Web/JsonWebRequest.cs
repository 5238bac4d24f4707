using System.Collections;

namespace Game.Services;

/// <summary>Asks a web service that wraps what it answers: {"data": ..., "error": {"message": ...}}.</summary>
public sealed class JsonWebRequest<T>(string url, string requestJson, string requestHeader)
{
    private readonly Dictionary<string, string> headers = new() { ["Authorization"] = "bearer " + requestHeader, ["api-token"] = requestHeader };

    /// <summary>What came; nothing after a failure.</summary>
    public T? data { get; private set; }

    /// <summary>The service answered, but not with what was asked for.</summary>
    public bool isResponseError { get; private set; }

    private sealed class ResponseT
    {
        public T? data = default;
        public ErrorResponseData? error = null;
    }

    public JsonWebRequest<T> SetRequestHeader(IReadOnlyDictionary<string, string> more)
    {
        foreach (var (name, value) in more) headers[name] = value;
        return this;
    }

    public IEnumerator Send()
    {
        ResponseData? reply = null;
        yield return WebRequestHelper.Post(url, requestJson, answer => reply = answer, headers);
        if (reply?.data == null) yield break;
        var response = JsonMapper.ReadOr<ResponseT?>(reply.data, static () => null);
        isResponseError = response == null || response.error is { message.Length: > 0 };
        if (isResponseError) GDKDebug.LogWarning("server return error: errorMessage = " + (response?.error?.message ?? "not understood"));
        else data = response!.data;
    }
}
