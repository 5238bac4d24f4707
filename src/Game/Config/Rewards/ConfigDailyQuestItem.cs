namespace Game.Config;

/// <summary>A task of the daily quest, as the table has it.</summary>
[TableRow]
public class ConfigDailyQuestItem
{
    public string dayGroup = "";
    public int id;
    public string description = "";
    public string paramEffect = "";
    public int paramValue;
    public string typeParam = "";
    public string typeShowUI = "";
    public int rubyReward;
    public int expReward;
    public int levelUnlock;
    public string customData = "";

    public TYPEPARAM GetTypeParam() => typeParam.ToUpperInvariant() switch
    {
        "COMPARE" => TYPEPARAM.COMPARE,
        "GREATER_OR_EQUAL" => TYPEPARAM.GREATER_OR_EQUAL,
        _ => TYPEPARAM.ADD,
    };

    public DAILYQUEST_PARAM GetQuestType() => Enum.Parse<DAILYQUEST_PARAM>(paramEffect, ignoreCase: true);
}
