namespace Game.Config;

/// <summary>The weekly chart as the server sends it.</summary>
public sealed class ChartDataParseResult
{
    public int result_code;
    public string last_time = "";
    public List<ChartDataParseItem>? data;
}
