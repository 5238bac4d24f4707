namespace Game.Profile;

/// <summary>What a mission counts. Stored in the profile as its number.</summary>
public enum QuestType
{
    INVALID = 0,
    CollectCrown = 1,
    CollectStar = 2,
    PlaySong = 3,
    PlaySongCrown = 4,
    PlayNewSong = 5,
    ReachAny3Stars = 6,
    ReachAny3Crowns = 7,
    PlayQuickMatch = 8,
    WinQuickMatch = 9,
    PlayCustomMatch = 10,
    AchieveScore = 11,
    AchieveNewHighscore = 12,
    PerfectStreak = 13,
    HaveSongsInArtistAlbum = 14,
    Wishlist = 15,
    Login = 16,
    PlayNewSongInDays = 17,
    ReachAny3StarsInDays = 18,
    PlayHotTagSong = 19,
    PlayNewTagSong = 20,
    Reach3Stars = 21,
    Reach3Crowns = 22,
}
