using Microsoft.AspNetCore.Builder;

namespace Server.Accounts;

/// <summary>Remembers which sign-in of another service belongs to which account. Each belongs to one only.</summary>
internal sealed class AccountLinks
{
    private const int LongestText = 100, MostOfOne = 20;

    private readonly Store store;

    private AccountLinks(Store store)
    {
        this.store = store;
        store.Run($"CREATE TABLE IF NOT EXISTS links (type TEXT NOT NULL, id TEXT NOT NULL, account TEXT NOT NULL, name TEXT NOT NULL, PRIMARY KEY (type, id)) STRICT");
    }

    private sealed record Question(string? account_id, string? account_type);

    private sealed record Link(string? account_info);

    private sealed record Info(string? type, string? account_id, string? name);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var store = new Store(options.Data);
        var book = new AccountBook(options, store);
        var links = new AccountLinks(store);
        app.MapOwnFunction<Question>("CheckLinkedAccount2", book, links.Find);
        app.MapOwnFunction<Link>("LinkAccount", book, links.Add);
    }

    /// <summary>The links of the caller, and whose the sign-in is that they ask about.</summary>
    private object Find(Account caller, Question asked) => new
    {
        result_code = 1,
        data = store.Read($"""
            SELECT type, links.id, account, accounts.name FROM links JOIN accounts ON accounts.id = account
            WHERE type = {asked.account_type ?? ""} AND (account = {caller.Id} OR links.id = {asked.account_id ?? ""})
            """, static row => new { type = row.GetString(0), account_id = row.GetString(1), facebook_id = row.GetString(2), name = row.GetString(3) }),
    };

    private object Add(Account caller, Link sent)
    {
        if (Replies.ReadText<Info>(sent.account_info) is not { type: { Length: > 0 and <= LongestText } type, account_id: { Length: > 0 and <= LongestText } id, name: null or { Length: <= LongestText } } info)
            return new Refusal(CloudFunctions.NotUnderstood, "This is no account");
        store.Run($"""
            INSERT OR IGNORE INTO links SELECT {type}, {id}, {caller.Id}, {info.name ?? ""} WHERE (SELECT COUNT(*) FROM links WHERE account = {caller.Id}) < {MostOfOne}
            """);
        var isOwn = store.Read($"SELECT 1 FROM links WHERE type = {type} AND id = {id} AND account = {caller.Id}", static _ => true).Count > 0;
        return isOwn ? new { result_code = 1 } : new Refusal(CloudFunctions.Refused, "It belongs to another player, or is one too many");
    }
}
