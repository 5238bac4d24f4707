namespace Game.Profile;

/// <summary>A result on one song, as friends see it.</summary>
public class SmallPlayerSongModel
{
    public int star;
    public int crown;
    public int score;

    /// <summary>With the multiplier.</summary>
    public int scoreMult;
}
