namespace Game.Config;

/// <summary>How the song of the day is chosen.</summary>
public class ABTestSongOfTheDay
{
    public bool enabled = true;
    public int quantity = 40;
    public Dictionary<string, string> promotedByDaydiff = [];

    public static readonly ABTestSongOfTheDay Default = new();
}
