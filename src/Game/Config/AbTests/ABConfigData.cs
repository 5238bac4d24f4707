namespace Game.Config;

/// <summary>Old test settings, kept so that texts written for them can be read.</summary>
public class ABConfigData
{
    public List<ABModelData> ab_data = [];

    public ABModelData? GetABData(string id) => ab_data.Find(block => block?.id == id);
}
