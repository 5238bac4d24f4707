namespace Game.Profile;

/// <summary>How many videos were watched toward one song.</summary>
public class CountVideoAdsSongUnlock
{
    public int id;
    public int videoWatchedCount;
}
