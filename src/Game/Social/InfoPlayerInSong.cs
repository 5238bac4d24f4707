namespace Game.Social;

/// <summary>A friend's best in one song.</summary>
public partial class InfoPlayerInSong
{
    public string player_id = "";
    public string player_name = "";
    public int score;
    /// <summary>With the multiplier.</summary>
    public int scoreMult;
}
