namespace Game.Services;

/// <summary>The service that knows where an install came from.</summary>
public interface IAttributionService
{
    /// <summary>The service's own name for this install.</summary>
    string InstallId { get; }

    void Initialize(string key, bool isDebug);

    void Start();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void SetCustomerUserId(string userId);

    void SetAdditionalData(IReadOnlyDictionary<string, string> values);

    /// <summary>Takes what one view earned; the mediation service by the number that this service gave it.</summary>
    void LogAdRevenue(string adNetwork, int mediation, string currency, double revenue, IReadOnlyDictionary<string, string> values);
}
