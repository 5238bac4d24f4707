namespace Game.Social;

/// <summary>A page of a ranking over all songs.</summary>
public class LeaderboardResponse
{
    public List<LeaderboardItem> body = [];

    public class LeaderboardItem
    {
        public string firebaseId = "";
        public string name = "";
        public string avatar = "";
        public string region = "";
        public CustomInfo customInfo = new();

        /// <summary>From 1.</summary>
        public int rank;

        /// <summary>0.05 is the best twentieth of all players.</summary>
        public float rankPercentage;
    }

    public class CustomInfo
    {
        public int level;
        public int star;
        public int crown;
        public int score;
        public int uniqueSongPlayed;
    }
}
