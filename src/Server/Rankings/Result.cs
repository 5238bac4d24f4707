namespace Server.Rankings;

/// <summary>Somebody's best on a song.</summary>
/// <param name="Player">The id of an account or of a computer player.</param>
/// <param name="Song">The song's number.</param>
internal sealed record Result(string Player, string Song, int Score, int Multiplier, int Star, int Crown);
