using System.Text.Json.Serialization;
using Game.Profile;

namespace Game.Social;

/// <summary>A friend, or the player, with everything they reached.</summary>
public class OnePlayerRankingData : DataRanking
{
    public string id = "";
    public string name = "";
    public string avatar = "";
    public int level;
    public int totalStar;
    public int totalCrown;
    public int multiplier = 1;
    public string country = "";

    /// <summary>An earlier form of the next key.</summary>
    public List<SmallRankPlayerSongModel>? rank;

    public Dictionary<string, SmallPlayerSongModel>? new_rank;

    private Dictionary<string, SmallPlayerSongModel> own = [];

    /// <summary>The results by song, in whichever form they came.</summary>
    [JsonIgnore]
    public Dictionary<string, SmallPlayerSongModel> RankDict
    {
        get
        {
            if (new_rank != null) return new_rank;
            if (rank == null || rank.Count == own.Count) return own;
            own = [];
            // A song that stands there twice counts as it came last.
            foreach (var entry in rank) own[entry.Key] = entry.Value;
            return own;
        }
    }
}
