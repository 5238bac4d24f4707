namespace Game.Services;

/// <summary>What a web service answered: the text, or the error.</summary>
public sealed class ResponseData
{
    public string? data;
    public ErrorResponseData? error;
}
