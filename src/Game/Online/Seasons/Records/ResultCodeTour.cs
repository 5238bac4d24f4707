namespace Game.Online;

/// <summary>How the tournaments took a request.</summary>
public enum ResultCodeTour
{
    TournamentNotFound = -5,
    AccessDenied = -4,
    Request_Error = -3,
    UserNotFound = -2,
    Error = -1,
    NewUser = 0,
    Ok = 1,
    RewardClaimed = 2,
    NotYetClaim = 3,
}
