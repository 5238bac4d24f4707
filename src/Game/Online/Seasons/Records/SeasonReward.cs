namespace Game.Online;

/// <summary>What a season gives to the ranks after those of the row before, down to <see cref="rank"/>.</summary>
public class SeasonReward
{
    public int rank;

    /// <summary>A frame, or a frame and a medal with a comma between them.</summary>
    public string rank_frame = "";

    public List<string> avatar = [];
    public int diamond;
    public int coin;
    public List<int> songs = [];
}
