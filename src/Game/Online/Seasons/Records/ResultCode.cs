namespace Game.Online;

/// <summary>How the battle ranking took a request.</summary>
public enum ResultCode
{
    NetworkError = -102,
    ClientError = -101,
    AccessDenied = -4,
    Request_Error = -3,
    UserNotFound = -2,
    Error = -1,
    NewUser = 0,
    Ok = 1,

    /// <summary>The player has won something in the season.</summary>
    ServerReward = 2,
    StartNewSeason = 3,
    NeedUpdateProfile = 4,
    SeasonCreating = 5,
}
