namespace Game.Services;

/// <summary>What the kit remembers of events across runs: how often each was sent, and which go out no more.</summary>
public sealed class AnalyticsData : IJsonFile
{
    public List<string> funnelSignatures = [];
    public MigrationLog migrationLog = new();
    public List<EventDetail> eventDetails = [];

    private readonly Dictionary<string, EventDetail> cachedEventDetails = [];
    private readonly HashSet<string> signatures = [];

    /// <summary>The file is older than this.</summary>
    internal bool IsDirty { get; set; }

    internal static AnalyticsData Load()
    {
        var data = new AnalyticsData().LoadJsonFromFile();
        data.signatures.UnionWith(data.funnelSignatures);
        foreach (var detail in data.eventDetails)
        {
            if (!data.cachedEventDetails.TryAdd(detail.eventName, detail))
                GDKDebug.LogWarning("Duplicated eventName <" + detail.eventName + "> entry found in AnalyticData!");
        }
        return data;
    }

    public EventDetail? GetEventDetail(string? eventName, bool autoNew)
    {
        if (string.IsNullOrEmpty(eventName))
            return null;
        if (cachedEventDetails.TryGetValue(eventName, out var detail) || !autoNew)
            return detail;
        detail = new EventDetail { eventName = eventName };
        AddEventDetail(detail);
        return detail;
    }

    public bool AddEventDetail(EventDetail detail)
    {
        if (!cachedEventDetails.TryAdd(detail.eventName, detail))
        {
            GDKDebug.LogWarning("EventName <" + detail.eventName + "> existed!");
            return false;
        }
        eventDetails.Add(detail);
        IsDirty = true;
        return true;
    }

    public bool HasSignature(string signature) => signatures.Contains(signature);

    /// <summary>False when it was there before.</summary>
    public bool AddFunnelSignature(string signature)
    {
        if (!signatures.Add(signature))
            return false;
        funnelSignatures.Add(signature);
        IsDirty = true;
        return true;
    }

    internal void SaveIfDirty()
    {
        if (!IsDirty)
            return;
        IsDirty = false;
        this.SaveJsonToFile();
    }
}
