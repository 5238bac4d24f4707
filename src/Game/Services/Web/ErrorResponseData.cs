namespace Game.Services;

/// <summary>What a web service says of a request that failed.</summary>
public sealed class ErrorResponseData
{
    public string error = "";
    public string message = "";
    public long statusCode;
}
