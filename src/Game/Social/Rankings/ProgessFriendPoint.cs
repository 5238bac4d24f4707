using Game.Config;

namespace Game.Social;

/// <summary>
/// For the tap-driven lanes: the friends whom the player can still pass in the song, from the nearest to the best. It tells whose picture a
/// coming tile carries, and whom the marker above the lanes shows. Without friends the player races their own best.
/// </summary>
public sealed class ProgessFriendPoint
{
    private readonly int numTilesForShow, numScoreForShow, minScoreForShow;
    private List<InfoPlayerInSong> ahead = [];
    private int indexCheck, indexprogress, hightScore;
    private int lastTile = int.MinValue / 2;

    public ProgessFriendPoint()
    {
        var config = ConfigManager.Tuning;
        (numTilesForShow, numScoreForShow, minScoreForShow) = (config.tilesRangeForShowNextFriend, config.scoreRangeForShowFriend, config.minScoreForShow);
    }

    /// <summary>Those who can still be passed, and the player, the best first.</summary>
    public IReadOnlyList<InfoPlayerInSong> Ahead => ahead;

    /// <summary>Whom the marker shows; null while it shows the player's own best, or nobody.</summary>
    public InfoPlayerInSong? Next => ahead.ElementAtOrDefault(indexprogress);

    /// <summary>The player's best, as long as it is still ahead and no friends are raced.</summary>
    public int OwnBest => hightScore;

    /// <param name="friends">Everybody's results in the song, the best first, with the player's own among them.</param>
    /// <param name="ownBest">0 without one.</param>
    public void Init(IReadOnlyList<InfoPlayerInSong> friends, string ownId, int ownBest)
    {
        var own = friends.ToList().FindIndex(row => row.player_id == ownId);
        ahead = [.. friends.Take(own < 0 ? friends.Count : own + 1)];
        indexCheck = indexprogress = ahead.Count - 1;
        hightScore = ahead.Count == 0 && ownBest >= minScoreForShow ? ownBest : 0;
        SkipEmpty();
    }

    /// <summary>Whose picture this tile carries: a friend's id, the player's own, or null for none.</summary>
    public string? GetFriendToShow(int tileIndex, int score, string ownId)
    {
        if (ahead.Count == 0)
        {
            if (hightScore == 0 || score + numScoreForShow < hightScore) return null;
            hightScore = 0;
            return ownId;
        }
        if (indexCheck < 0 || score + numScoreForShow < ahead[indexCheck].score) return null;
        var due = ahead[indexCheck--];
        if (due.player_id != ownId)
        {
            // Two close together would hide each other; the second goes by unseen.
            if (tileIndex < lastTile + numTilesForShow) return null;
            lastTile = tileIndex;
        }
        return due.score > minScoreForShow ? due.player_id : null;
    }

    /// <summary>A tile was completed: the marker goes on to the next one when this one is passed.</summary>
    public void UpdateProgress(int score)
    {
        if (Next is not { } next || score < next.score) return;
        indexprogress--;
        SkipEmpty();
    }

    private void SkipEmpty()
    {
        while (Next is { score: <= 0 }) indexprogress--;
    }
}
