using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Server.Accounts;

/// <summary>Who plays here. A ticket stands for its account until the passphrase changes.</summary>
internal sealed class AccountBook
{
    private const string Purpose = "account";
    private const int NameTaken = 19;

    private static readonly TimeSpan ticketLife = TimeSpan.FromDays(400);

    private readonly Store store;
    private readonly Tickets tickets;

    public AccountBook(ServerOptions options, Store store)
    {
        this.store = store;
        tickets = new Tickets(options.Data);
        // The seal is part of every ticket of the account.
        store.Run($"""
            CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, avatar TEXT NOT NULL DEFAULT '',
                country TEXT NOT NULL DEFAULT '', level INTEGER NOT NULL DEFAULT 1, salt BLOB, hash BLOB, seal INTEGER NOT NULL DEFAULT 0) STRICT
            """);
    }

    /// <returns>Null when somebody else has the name.</returns>
    public Account? Make(string name, string avatar, string country)
    {
        var id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8));
        return TryRun($"INSERT INTO accounts (id, name, avatar, country) VALUES ({id}, {name}, {avatar}, {country})") ? Find(id) : null;
    }

    /// <summary>False when somebody else has the name.</summary>
    public bool Change(string id, string name, string avatar, string country) =>
        TryRun($"UPDATE accounts SET name = {name}, avatar = {avatar}, country = {country} WHERE id = {id}");

    public void Reach(string id, int level) => store.Run($"UPDATE accounts SET level = {level} WHERE id = {id} AND level <> {level}");

    /// <summary>Opens the account to other machines. Those that held a ticket need the new passphrase.</summary>
    public void Protect(string id, Passphrase passphrase) =>
        store.Run($"UPDATE accounts SET salt = {passphrase.Salt}, hash = {passphrase.Hash}, seal = seal + 1 WHERE id = {id}");

    /// <summary>The account of that name when the passphrase is its own. One without a passphrase opens for nobody.</summary>
    public async Task<Account?> Enter(string name, string passphrase)
    {
        var found = store.Read($"SELECT id, salt, hash FROM accounts WHERE name = {name} AND hash IS NOT NULL",
            static row => (Id: row.GetString(0), Kept: new Passphrase((byte[])row[1], (byte[])row[2])));
        var fits = await (found.Count > 0 ? found[0].Kept : Passphrase.None).Fits(passphrase).ConfigureAwait(false);
        return fits && found.Count > 0 ? Find(found[0].Id) : null;
    }

    public string TicketOf(string id) => tickets.Make(Purpose, $"{id}:{SealOf(id)}", ticketLife);

    /// <summary>Whom a ticket stands for.</summary>
    public Account? Of(string? ticket) =>
        tickets.Check(Purpose, ticket)?.Split(':') is [var id, var seal] && SealOf(id)?.ToString() == seal ? Find(id) : null;

    public Account? Find(string id) => store.Read($"SELECT id, name, avatar, country, level, hash IS NOT NULL FROM accounts WHERE id = {id}",
        static row => new Account(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4), row.GetBoolean(5))).FirstOrDefault();

    private long? SealOf(string id) => store.Read($"SELECT seal FROM accounts WHERE id = {id}", static row => (long?)row.GetInt64(0)).FirstOrDefault();

    private bool TryRun(FormattableString command)
    {
        try
        {
            return store.Run(command) > 0;
        }
        catch (SqliteException error) when (error.SqliteErrorCode == NameTaken)
        {
            return false;
        }
    }
}
