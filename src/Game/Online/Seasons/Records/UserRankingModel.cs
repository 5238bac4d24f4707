namespace Game.Online;

/// <summary>A player among the best of the season.</summary>
public class UserRankingModel
{
    public string facebook_id = "";
    public string facebook_name = "";

    /// <summary>In two small letters.</summary>
    public string country = "";

    public int level;
    public int battle_points;
    public int total_battle;
    public int total_win;

    /// <summary>The battle avatar; empty for the player's own picture.</summary>
    public string avatarType = "";

    public string avatarFrameType = "";
    public string subFrameType = "";
}
