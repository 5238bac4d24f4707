namespace Server.Accounts;

/// <summary>A player whom this server knows.</summary>
/// <param name="Id">Never changes and says nothing about the player.</param>
/// <param name="Name">Nobody else has it, in whatever case.</param>
/// <param name="Country">In two letters; empty when the player didn't say.</param>
/// <param name="IsShared">It has a passphrase, and so opens on other machines.</param>
internal sealed record Account(string Id, string Name, string Avatar, string Country, int Level, bool IsShared);
