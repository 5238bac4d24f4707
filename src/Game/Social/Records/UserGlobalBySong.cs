namespace Game.Social;

/// <summary>A row of a song's world ranking.</summary>
public class UserGlobalBySong : SongDataRanking
{
    public string facebook_id = "";
    public string facebook_name = "";
    public string avatar = "";
    public int level;
    public int score;

    /// <summary>From 1.</summary>
    public int rank;

    public int multiplier;
    public string? country;
}
