namespace Game.LiveOps;

/// <summary>What an action document can ask for.</summary>
public enum ActionType
{
    Navigate = 0,
    PlaySong = 1,
    OpenStore = 2,
    OpenUrl = 3,

    /// <summary>Known, and without an action.</summary>
    RewardNextSong = 5,
    PlaySongAndUnlock = 6,
    PlayReviewSong = 7,
}
