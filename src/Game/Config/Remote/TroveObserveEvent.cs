namespace Game.Config;

/// <summary>How many spans of one name are recorded, in percent.</summary>
public class TroveObserveEvent
{
    public string name = "";
    public int percent;
}
