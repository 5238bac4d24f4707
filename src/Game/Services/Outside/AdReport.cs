namespace Game.Services;

/// <summary>What a mediation service tells of a show.</summary>
public enum AdReport
{
    Opened,
    Rewarded,
    Clicked,
    ShowSucceeded,
    ShowFailed,
    Closed,
}
