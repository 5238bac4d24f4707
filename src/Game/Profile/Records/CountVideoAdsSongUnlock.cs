namespace Game.Profile;

public class CountVideoAdsSongUnlock
{
    public int id;
    public int videoWatchedCount;
}
