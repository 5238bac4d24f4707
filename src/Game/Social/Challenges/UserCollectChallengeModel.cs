namespace Game.Social;

/// <summary>Somebody's score in a challenge.</summary>
public sealed class UserCollectChallengeModel
{
    public string? fbUsername, facebook_id, fbAvatar, country;
    public int score;
}
