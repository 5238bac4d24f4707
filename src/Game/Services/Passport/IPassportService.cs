namespace Game.Services;

/// <summary>The service that gives players their ids.</summary>
public interface IPassportService
{
    /// <summary>Sends a record to one of the service's operations. Always answers, on the game's thread.</summary>
    void Ask(string operation, string json, Action<ResponseData> onAnswer);
}
