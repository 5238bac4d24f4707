namespace Game.Social;

/// <summary>A friend's best in one song.</summary>
public class InfoPlayerInSong : SongDataRanking
{
    public string player_id = "";
    public string player_name = "";
    public string avatar = "";
    public int star;
    public int crown;
    public int score;

    /// <summary>With the multiplier.</summary>
    public int scoreMult;

    public int multiplier = 1;
    public int level;
    public string country = "";

    public InfoPlayerInSong() { }

    public InfoPlayerInSong(string id, string name, int crown, int star, int score, int scoreMult, int multiplier, int level, string country)
    {
        (player_id, player_name, this.crown, this.star, this.score) = (id, name, crown, star, score);
        (this.scoreMult, this.multiplier, this.level, this.country) = (scoreMult == 0 ? score : scoreMult, multiplier, level, country);
    }
}
