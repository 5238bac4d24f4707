namespace Game.Config;

/// <summary>A block of old test settings, found by its id.</summary>
public class ABModelData
{
    public string id = "";
}
