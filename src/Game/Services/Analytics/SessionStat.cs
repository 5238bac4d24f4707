using System.Text;

namespace Game.Services;

/// <summary>A table of all events of this launch, for those who check what is sent.</summary>
internal sealed class SessionStat
{
    private const string Header = "EventName\tAdapters\tParameters\n";

    private readonly string fileName = $"SessionStat_{DateTime.Now:yyMMdd_HHmmss}.tsv";
    private readonly StringBuilder rows = new(Header);

    public void OnEventSent(string name, Dictionary<string, object> parameters, List<string> adapters) =>
        rows.Append(name).Append('\t').AppendJoin(',', adapters).Append('\t').Append(JsonUtils.DictionaryToJson(parameters)).Append('\n');

    public void Save()
    {
        if (rows.Length == 0)
            return;
        GDKFileUtils.SaveAppend(fileName, rows.ToString());
        rows.Clear();
    }
}
