using Stage.Nodes;

namespace Game.Config;

/// <summary>Tries a pack table out: tells what each row reads as.</summary>
public class TestCSV : Component
{
    public string text = "";

    public void ParseCSV()
    {
        var packs = new ConfigSongPack();
        if (!packs.AppendConfigFromData(text)) LogV2.Log("Fail to parse");
        foreach (var pack in packs) LogV2.Log($"{pack.id}-------{pack.backgroundUrlspecial}");
    }
}
