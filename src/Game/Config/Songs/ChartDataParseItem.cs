namespace Game.Config;

/// <summary>A song's place in the weekly chart; a previous place of 21 or more means that it is new there.</summary>
public class ChartDataParseItem
{
    public int id;
    public int point;
    public int rank;
    public int previous;
}
