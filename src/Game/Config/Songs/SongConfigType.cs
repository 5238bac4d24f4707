namespace Game.Config;

/// <summary>Which of the game's song lists a table holds.</summary>
public enum SongConfigType
{
    Main = 0,
    Genre = 1,
    Package = 2,
    Special = 3,
    Online = 4,
    Amazon = 5,
    SongShard = 6,
    Trove = 7,
    None = 8,
}
