namespace Game.Social;

/// <summary>A friend at the network.</summary>
public class FBFriend
{
    public string id = "";
    public string name = "";
}
