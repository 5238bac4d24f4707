using System.Globalization;
using System.Security.Cryptography;
using Stage.Storage;

namespace Game.Services;

/// <summary>Traces nobody and sends nothing: it writes down what it is told.</summary>
public sealed class LocalAttribution(EventJournal journal) : IAttributionService
{
    public const string Receiver = "attribution";

    private const string InstallIdKey = "attribution_install_id";

    public string InstallId => Preferences.GetOrMakeText(InstallIdKey,
        static () => $"{DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()}-{RandomNumberGenerator.GetInt32(int.MaxValue)}");

    public void Initialize(string key, bool isDebug) { }

    public void Start() => journal.Add(Receiver, "[start]");

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Add(name, values);

    public void SetCustomerUserId(string userId) => Add("[user id]", new Dictionary<string, string> { ["id"] = userId });

    public void SetAdditionalData(IReadOnlyDictionary<string, string> values) => Add("[additional data]", values);

    public void LogAdRevenue(string adNetwork, int mediation, string currency, double revenue, IReadOnlyDictionary<string, string> values) =>
        Add("[ad revenue]", new Dictionary<string, string>(values)
        {
            ["network"] = adNetwork,
            ["mediation"] = mediation.ToString(CultureInfo.InvariantCulture),
            ["currency"] = currency,
            ["revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
        });

    private void Add(string name, IReadOnlyDictionary<string, string> values) =>
        journal.Add(Receiver, name, values.ToDictionary(static pair => pair.Key, static pair => (object)pair.Value));
}
