namespace Game.Config;

/// <summary>The full-screen break after a number of different songs.</summary>
public class ShowFullAdsUniqueSongConfig
{
    public bool enable;
    public int number;
}
