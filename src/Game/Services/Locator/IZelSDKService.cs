namespace Game.Services;

/// <summary>A service that <see cref="ZelSDK"/> makes.</summary>
public interface IZelSDKService
{
    /// <summary>Raised when it has started: with no error, or with what went wrong.</summary>
    event Action<object, string?>? OnInitComplete;

    bool IsInitialized { get; }
}
