namespace Game.App;

/// <summary>How far a request has come.</summary>
public enum R2_ProcessStatus
{
    Idle = 0,
    Validate = 1,
    Start = 2,
    Download = 3,

    /// <summary>What it was asked for is there; what that needs still loads.</summary>
    Dependency = 4,
    Wait4Retry = 5,
    Error = 6,
    Cancel = 7,
    Complete = 8,
}
