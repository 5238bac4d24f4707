using System.Text.Json.Nodes;

namespace Game.Config;

/// <summary>A survey from the remote configuration: its pages, and where, for whom and how often it shows.</summary>
public class ConfigSurveyItem
{
    public bool enable;
    public bool randomChoice;
    public int showPerSession;
    public int showPerDay;
    public int maxShow;

    /// <summary>The text of a page before the first question; empty for none.</summary>
    public string intro = "";

    public string title = "";
    public List<SurveyQuestion> questions = [];

    /// <summary>"home" and "result".</summary>
    public List<string> locations = [];

    /// <summary>Under which name it is reported; empty for its key.</summary>
    public string name = "";

    public JsonObject? jsonCondition;
}
