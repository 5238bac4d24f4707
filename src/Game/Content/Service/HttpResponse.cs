namespace Game.Content;

/// <summary>The outcome of one request to the service; a request never throws.</summary>
/// <param name="StatusCode">0 when no reply came.</param>
/// <param name="ResponseCode">1000 after a success, else the service's own code for the error.</param>
/// <param name="ErrorMessage">Empty after a success.</param>
public sealed record HttpResponse(string Data, int StatusCode, int ResponseCode, string ErrorMessage = "", string ErrorDetail = "")
{
    public const int Success = (int)ResultCode.Success;

    /// <summary>What the reply says of the service's own time.</summary>
    public Observability? Observability { get; init; }

    public bool HasError => ResponseCode != Success;

    /// <summary>No reply came that could be judged.</summary>
    public static HttpResponse Failed(string error, int code = 0) => new("", 0, code, error);
}
