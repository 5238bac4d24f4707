using Server.Accounts;

namespace Server.Rankings;

/// <summary>What a player reached in all songs together.</summary>
/// <param name="Songs">How many different ones.</param>
internal sealed record Standing(Account Player, int Crowns, int Stars, long Score, int Songs);
