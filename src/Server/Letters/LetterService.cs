using Microsoft.AspNetCore.Builder;
using Server.Accounts;

namespace Server.Letters;

/// <summary>What players write to those who run the server: praise, complaints and songs they wish for. Read them in the table "letters".</summary>
internal sealed class LetterService
{
    private const int Longest = 1000, LongestKind = 40, MostOfOne = 20, MostOfStrangers = 200;

    private readonly ServerOptions options;
    private readonly AccountBook accounts;
    private readonly Store store;

    private LetterService(ServerOptions options)
    {
        this.options = options;
        store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        store.Run($"CREATE TABLE IF NOT EXISTS letters (day INTEGER NOT NULL, account TEXT NOT NULL, kind TEXT NOT NULL, words TEXT NOT NULL) STRICT");
    }

    private sealed record Letter(string? type, string? message);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new LetterService(options);
        app.MapFunction<Letter>("SendFeedback", service.accounts, service.Take);
    }

    private object Take(Account? writer, Letter letter)
    {
        if (letter is not { type: { Length: > 0 and <= LongestKind } kind, message: { Length: > 0 and <= Longest } words })
            return new Refusal(CloudFunctions.NotUnderstood, "A letter has a kind and up to a thousand letters");
        var account = writer?.Id ?? "";
        var today = store.Read($"SELECT COUNT(*) FROM letters WHERE day = {options.Today} AND account = {account}", static row => row.GetInt32(0))[0];
        if (today >= (writer == null ? MostOfStrangers : MostOfOne)) return new Refusal(CloudFunctions.Refused, "That is enough for today");
        store.Run($"INSERT INTO letters VALUES ({options.Today}, {account}, {kind}, {words})");
        return new { result_code = 1 };
    }
}
