namespace Game.Charts.Onset;

/// <summary>The genres that an onset analysis knows.</summary>
public enum GenreEnum
{
    Blues = 0,
    Classical = 1,
    Country = 2,
    Electronic = 3,
    Folk = 4,
    HipHop = 5,
    Instrumental = 6,
    Jazz = 7,
    Pop = 8,
    Rock = 9,
    RnB = 10,
    Spoken = 11,
    Unknown = 12,
}
