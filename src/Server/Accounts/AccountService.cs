using System.Net;
using Microsoft.AspNetCore.Builder;

namespace Server.Accounts;

/// <summary>Makes accounts, opens them on other machines, and changes how players are called and shown.</summary>
internal sealed partial class AccountService
{
    private const int LongestName = 16, ShortestPassphrase = 8, LongestPassphrase = 200;

    private readonly AccountBook accounts;
    private readonly SignInTries tries = new();

    private AccountService(AccountBook accounts) => this.accounts = accounts;

    private sealed record Face(string? name, string? avatar, string? country);

    private sealed record Key(string? name, string? passphrase);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var book = new AccountBook(options, new Store(options.Data));
        var service = new AccountService(book);
        app.MapFunction<Face>("CreateAccount", book, (_, face) => service.Create(face));
        app.MapFunction<Key>("OpenAccount", book, (context, _, key) => service.Open(key, context.Connection.RemoteIpAddress));
        app.MapOwnFunction<Face>("ChangeAccount", book, service.Change);
        app.MapFunction<Key>("ShareAccount", book, (_, caller, key) => service.Share(caller, key));
    }

    private object Create(Face face)
    {
        // Who has not chosen a name yet gets a free one.
        for (var i = 0; string.IsNullOrEmpty(face.name) && i < 20; i++)
        {
            if (accounts.Make($"User #{Random.Shared.NextInt64(10_000_000_000):D10}", Short(face.avatar), Short(face.country)) is { } guest) return Welcome(guest.Id);
        }
        return !IsName(face.name) ? WrongName() : accounts.Make(face.name!, Short(face.avatar), Short(face.country)) is { } made ? Welcome(made.Id) : Taken();
    }

    private object Change(Account caller, Face face)
    {
        var name = face.name ?? caller.Name;
        if (name != caller.Name && !IsName(name)) return WrongName();
        return accounts.Change(caller.Id, name, Short(face.avatar ?? caller.Avatar), Short(face.country ?? caller.Country)) ? Welcome(caller.Id) : Taken();
    }

    private async Task<object> Share(Account? caller, Key key)
    {
        if (caller == null) return CloudFunctions.Stranger;
        if (key.passphrase is not { Length: >= ShortestPassphrase and <= LongestPassphrase } text)
            return new Refusal(CloudFunctions.Refused, $"A passphrase has at least {ShortestPassphrase} characters");
        accounts.Protect(caller.Id, await Passphrase.Of(text).ConfigureAwait(false));
        return Welcome(caller.Id);
    }

    private async Task<object> Open(Key key, IPAddress? from)
    {
        if (!IsName(key.name) || key is not { name: { } name, passphrase: { Length: > 0 and <= LongestPassphrase } passphrase }) return Wrong();
        if (!tries.Allow(name, from)) return new Refusal(CloudFunctions.TooMany, "Too many tries. Wait a minute");
        if (await accounts.Enter(name, passphrase).ConfigureAwait(false) is not { } account) return Wrong();
        tries.Forget(name, from);
        return Welcome(account.Id);
    }

    private object Welcome(string id)
    {
        var account = accounts.Find(id)!;
        return new { id, name = account.Name, avatar = account.Avatar, country = account.Country, is_shared = account.IsShared, token = accounts.TicketOf(id) };
    }

    private static Refusal Wrong() => new(CloudFunctions.Refused, "Name and passphrase don't fit");

    private static Refusal WrongName() => new(CloudFunctions.NotUnderstood, $"Maximum {LongestName} characters, a-z, A-Z, 0-9, . _ -");

    /// <summary>The game looks for these words.</summary>
    private static Refusal Taken() => new(CloudFunctions.Refused, "duplicate key: the name is taken");

    private static bool IsName(string? name) => name is { Length: > 0 and <= LongestName } && NameForm().IsMatch(name);

    /// <summary>Ids of pictures and countries: what is longer or odd is none.</summary>
    private static string Short(string? id) => id is { Length: <= 32 } && id.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_') ? id : "";

    /// <summary>What players may choose, and the names that the game gives to new ones.</summary>
    [System.Text.RegularExpressions.GeneratedRegex(@"^([a-zA-Z0-9._-]+|User #[0-9]{10})\z")]
    private static partial System.Text.RegularExpressions.Regex NameForm();
}
