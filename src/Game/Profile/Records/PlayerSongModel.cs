namespace Game.Profile;

/// <summary>The player's progress on one song.</summary>
public class PlayerSongModel
{
    public int id = -1;
    public int star;
    public int crown;

    /// <summary>The best score without the multiplier; -1 for a song that is unlocked and was never played.</summary>
    public int score;

    /// <summary>The best score as it was shown.</summary>
    public int scoreMult;

    public int numAdsCheckPoint;
    public UNLOCK_METHOD unlockMethod;
    public string troveId = "";
    public bool isFavourite;

    /// <summary>Watched videos unlocked the song.</summary>
    public bool isWatchRewarded;

    public PlayerSongModel() { }

    public PlayerSongModel(int id, int crown, int star, int score, int scoreMult, bool isWatchRewarded, string troveId)
    {
        this.id = id;
        this.crown = crown;
        this.star = star;
        this.score = score;
        this.scoreMult = scoreMult;
        this.isWatchRewarded = isWatchRewarded;
        this.troveId = troveId;
    }

    /// <summary>The best score as the game counts now; 0 for a song that was never played. Old records know none with the multiplier.</summary>
    public int GetBestScore() => Math.Max(0, MultiplierSystem.ScoreThatCounts(score, Math.Max(score, scoreMult)));

    /// <summary>The song's key among the player's songs.</summary>
    public string GetCorrectId() => id < 1 ? troveId : id.ToString();

    public bool IsAdReward() => isWatchRewarded || unlockMethod == UNLOCK_METHOD.REWARD_AD;

    public SmallPlayerSongModel MakeSmall() => new() { star = star, crown = crown, score = score, scoreMult = scoreMult };
}
