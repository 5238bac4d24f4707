using Server.Accounts;

namespace Server.Seasons;

/// <summary>Somebody in the table of a season.</summary>
/// <param name="Avatar">The one that was chosen for battles; empty for the picture of the account.</param>
internal sealed record SeasonPlayer(Account Account, int Points, int Battles, int Wins, string Avatar);
