namespace Game.Social;

/// <summary>What is to be on a shared picture.</summary>
public sealed class ShareDataRepones
{
    private const int Rows = 3;

    public string appId = "chordara";

    /// <summary>The name of a <see cref="TYPESCENESHARE"/>.</summary>
    public string typeScene = "";

    public string? fbToken;
    public string? songName;
    public int totalFriends;

    /// <summary>From 1; 0 where nobody knows it.</summary>
    public int myRank;

    /// <summary>Which of the rows is the player's, from 1.</summary>
    public int indexMe = 1;

    public List<RawDataUserShare> rawDataUser = [];

    /// <summary>The player between those next to them in a ranking: the first with the two below, the last with the two above.</summary>
    /// <param name="own">The player's index; below 0 there is nothing to share.</param>
    /// <param name="make">Makes the row at an index.</param>
    public static ShareDataRepones? Around(TYPESCENESHARE type, int count, int own, Func<int, RawDataUserShare> make)
    {
        if (own < 0 || own >= count) return null;
        int[] places = own == 0 ? [0, 1, 2] : own < count - 1 ? [own, own + 1, own - 1] : [own, own - 1, own - 2];
        var data = new ShareDataRepones
        {
            typeScene = type.ToString(), indexMe = own == 0 ? 1 : own < count - 1 ? 2 : 3, rawDataUser = [.. places.Where(place => place >= 0 && place < count).Select(make)],
        };
        data.rawDataUser[0].me = true;
        data.myRank = data.rawDataUser[0].rank;
        return data.Fill();
    }

    /// <summary>Fewer than three players leave places that anybody could take.</summary>
    public ShareDataRepones Fill()
    {
        if (rawDataUser.Count >= Rows) return this;
        rawDataUser.Sort(static (one, other) => one.rank.CompareTo(other.rank));
        while (rawDataUser.Count < Rows)
        {
            rawDataUser.Add(new RawDataUserShare { rank = rawDataUser[^1].rank + 1 });
            indexMe--;
        }
        indexMe = Math.Max(1, indexMe);
        return this;
    }
}
