namespace Game.Core;

/// <summary>A web service that tells the time. Its address is a setting; an unreadable answer counts as the device's time.</summary>
public abstract class GetTimeAPI(string? api)
{
    public string? GetAPI() => api;

    /// <summary>The local time that the answer tells.</summary>
    public abstract DateTime HandleResponse(string response);
}
