namespace Game.Ads;

/// <summary>Whether the player has to be asked what may be known of them.</summary>
public enum ConsentStatus
{
    Unknown = 0,
    NotRequired = 1,
    Required = 2,
    Obtained = 3,
}
