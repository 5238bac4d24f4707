/*
 * Answers the game's login and upload calls through one shared path: Meet parses the profile that
 * was sent, compares it with the newest stored copy, and either stores it under the next version
 * or sends the stored copy back. Reading, comparing and writing happen under one of 64 locks
 * picked by account id, so two requests for one account cannot both take the same version. An
 * accepted profile also hands its song results to the rankings.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Server.Accounts;
using Server.Rankings;

namespace Server.Saves;

/// <summary>Keeps a copy of each player's profile. A copy gives way only to one that was made from it; what it held before stays for a while.</summary>
internal sealed class SaveService
{
    private const long LargestSave = 4 * 1024 * 1024;
    private const int Accepted = 1, CopiesDiffer = 2, EarlierCopies = 5;

    /// <summary>
    /// A key that occurs twice makes the parse throw, which Read turns into null and Meet into a
    /// refusal.
    /// </summary>
    private static readonly JsonDocumentOptions strict = new() { AllowDuplicateProperties = false };

    // One account's saves come one after the other; others seldom wait for them.
    private readonly Lock[] saving = [.. Enumerable.Range(0, 64).Select(static _ => new Lock())];
    private readonly Store store;
    private readonly AccountBook accounts;
    private readonly RankingBook rankings;

    private SaveService(ServerOptions options)
    {
        store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        rankings = new RankingBook(store, options.Clock);
        store.Run($"CREATE TABLE IF NOT EXISTS saves (account TEXT NOT NULL, version INTEGER NOT NULL, profile TEXT NOT NULL, PRIMARY KEY (account, version)) STRICT");
    }

    private sealed record Upload(string? user_data_raw);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new SaveService(options);
        app.MapOwnFunction<Upload>("Login", service.accounts, (caller, sent) => service.Meet(caller, sent, isLogin: true), LargestSave);
        app.MapOwnFunction<Upload>("UpdateUserData", service.accounts, (caller, sent) => service.Meet(caller, sent, isLogin: false), LargestSave);
        app.MapFunction<object>("GetTimeServer", service.accounts, static (_, _) => new { result_code = Accepted, server_time = Now });
    }

    private static long Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    private object Meet(Account caller, Upload sent, bool isLogin)
    {
        if (Read(sent.user_data_raw) is not { } profile) return new Refusal(CloudFunctions.NotUnderstood, "The profile cannot be read");
        // Hash codes can be negative, hence the cast: -1 becomes 4294967295, and modulo 64 gives
        // lock 63 instead of an index below zero.
        lock (saving[(uint)caller.Id.GetHashCode() % saving.Length])
        {
            // Without a stored row this is the default tuple, version 0 and a null profile; copy
            // is then null, nothing is compared, and the first save gets version 1.
            var kept = store.Read($"SELECT version, profile FROM saves WHERE account = {caller.Id} ORDER BY version DESC LIMIT 1",
                static row => (Version: row.GetInt32(0), Profile: row.GetString(1))).FirstOrDefault();
            var copy = Read(kept.Profile);
            // Somebody who comes back from another machine chooses between the two.
            if (copy != null && !Follows(profile, copy, kept.Version, isLogin))
                return new { result_code = CopiesDiffer, is_new = false, server_time = Now, data = copy };

            // The version, id and name set here overwrite what the client sent, so the next upload
            // is measured against a number that was given out by this method.
            var version = kept.Version + 1;
            (profile["index_update"], profile["facebook_id"], profile["facebook_name"]) = (version, caller.Id, caller.Name);
            // Storing version 7 deletes what is below 2, so versions 2 to 6 remain beside the new
            // one.
            store.Run($"INSERT INTO saves VALUES ({caller.Id}, {version}, {profile.ToJsonString()})",
                $"DELETE FROM saves WHERE account = {caller.Id} AND version < {version - EarlierCopies}");
            rankings.Take(ResultsOf(caller, profile), areNew: copy != null);
            return new { result_code = Accepted, is_new = copy == null, server_time = Now, data = new { index_update = version, device_id = Text(profile, "device_id") } };
        }
    }

    /// <summary>The profile was made from the copy that is kept.</summary>
    private static bool Follows(JsonObject profile, JsonObject copy, int version, bool isLogin)
    {
        // Two empty names do not make the same machine, so a profile without device_sync_name
        // cannot pass as a repeated upload.
        var isSameMachine = Text(profile, "device_sync_name") is { Length: > 0 } machine && machine == Text(copy, "device_sync_name");
        // The answer to the last upload may have been lost on its way.
        if (Number(profile, "index_update") == version - 1) return isSameMachine;
        // With version 7 stored, an upload that says 7 is accepted, while a login must also match
        // in device_id; 6 passes only from the same machine, and other numbers make Meet answer
        // CopiesDiffer.
        return Number(profile, "index_update") == version && (!isLogin || Text(profile, "device_id") == Text(copy, "device_id"));
    }

    /// <summary>Songs that were played before the player had an account count too, as far as their charts allow.</summary>
    private static IEnumerable<Result> ResultsOf(Account caller, JsonObject profile)
    {
        if (profile["new_song_data"] is not JsonObject songs) yield break;
        foreach (var (song, best) in songs)
        {
            if (best is JsonObject record)
                yield return new Result(caller.Id, song, Math.Max(Number(record, "scoreMult"), Number(record, "score")), Math.Max(Number(profile, "multiplier"), 1), Number(record, "star"), Number(record, "crown"));
        }
    }

    /// <summary>
    /// A missing key, a text, a fraction or a number beyond the range of int gives 0 instead of an
    /// exception.
    /// </summary>
    private static int Number(JsonObject from, string key) => from[key] is JsonValue value && value.TryGetValue(out int number) ? number : 0;

    private static string Text(JsonObject from, string key) => from[key] is JsonValue value && value.TryGetValue(out string? text) ? text : "";

    private static JsonObject? Read(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonNode.Parse(text, documentOptions: strict) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
