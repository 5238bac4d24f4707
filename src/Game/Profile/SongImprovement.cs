namespace Game.Profile;

/// <summary>By how much a result was better than the song's record; 0 where it was not.</summary>
/// <param name="Song">The song's key in the profile.</param>
public readonly record struct SongImprovement(string Song, int Points, int Stars, int Crowns);
