namespace Game.Social;

/// <summary>The player's friends at the network.</summary>
public class FBFriendQuery
{
    public List<FBFriend> data = [];
}
