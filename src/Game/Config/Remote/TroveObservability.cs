namespace Game.Config;

/// <summary>Which spans of the content service are recorded.</summary>
public class TroveObservability
{
    public bool enable;
    public List<TroveObserveEvent> events = [];
}
