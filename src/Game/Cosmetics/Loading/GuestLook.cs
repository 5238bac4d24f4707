namespace Game.Cosmetics;

/// <summary>What an event puts on the stage of every song, by the names of its bundles. An empty name is the game's own.</summary>
/// <param name="Until">When the player's own looks come back.</param>
public sealed record GuestLook(string Theme, string TileSet, string Mood, DateTime Until);
