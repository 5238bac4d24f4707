namespace Game.Social;

/// <summary>A row of a song's world ranking.</summary>
public partial class UserGlobalBySong
{
    public string facebook_id = "";
    public string facebook_name = "";
    public int level;
    public int score;
    public string? country;
}
