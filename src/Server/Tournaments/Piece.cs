namespace Server.Tournaments;

/// <summary>So many of one kind of reward, by the numbers that the game gives them.</summary>
internal sealed record Piece(int type, int quantity);
