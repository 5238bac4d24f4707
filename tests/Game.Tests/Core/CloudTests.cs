/*
 * Checks cloud calls against a local HTTP server: how names and parameters are sent, how replies
 * and failures become code, error and result, and when the cache spares a request. Each test
 * points the shared client at its own server, starts a call and lets Answer run frames until the
 * task is complete. The server's list of requests shows what really went out.
 */
using Game.Core;

namespace Game.Tests.Core;

public sealed class CloudTests : IDisposable
{
    // No game time passes while a server answers.
    private readonly TestStage stage = new() { Step = 0 };

    /// <summary>
    /// The cache is static; an answer kept from an earlier test would otherwise spare a request
    /// that is counted here.
    /// </summary>
    public CloudTests() => CloudFunctionCache.Clear();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_refused_call_yields_the_servers_own_code()
    {
        // The code in the body, 141, must win over the HTTP status 400.
        using var server = new LocalServer(_ => (400, """{"code":141,"error":"no such player"}"""));
        ParseCloudClient.Instance.serverURL = server.Address;

        var map = Answer(ParseCloudClient.Instance.CallCloudFunctionAsync<Dictionary<string, object?>>("Log in", Parameters(("limit", 50))));
        (map.code, map.error, map.result).ShouldBe((141, "no such player", null));
        var record = Answer(ParseCloudClient.Instance.CallCloudFunctionConvertAsync<Rank>("Login", Parameters()));
        (record.code, record.result).ShouldBe((141, null));

        // The blank in the function's name is escaped in the path, and the parameters travel as a
        // JSON body.
        server.Asked.First().ShouldBe("""/functions/Log%20in {"limit":50}""");
    }

    [Fact]
    public void Results_come_as_maps_or_records()
    {
        using var server = new LocalServer(_ => (200, """{"result":{"rank":3,"share":0.5,"names":["a"]}}"""));
        ParseCloudClient.Instance.serverURL = server.Address;

        var map = Answer(ParseCloudClient.Instance.CallCloudFunctionAsync<Dictionary<string, object?>>("f", Parameters()));
        // In an untyped map whole numbers arrive as long, hence 3L, and fractions as double; the
        // record turns the same number into its int field.
        map.result!["rank"].ShouldBe(3L);
        map.result["share"].ShouldBe(0.5);
        var record = Answer(ParseCloudClient.Instance.CallCloudFunctionAsync<Rank>("f", Parameters()));
        record.result!.rank.ShouldBe(3);
    }

    [Fact]
    public void Without_a_server_the_code_is_that_of_a_network_error()
    {
        var server = new LocalServer(_ => null);
        // Disposed before use, so nothing listens at its address any more. The empty address has
        // to end in the same code.
        server.Dispose();
        foreach (var address in (string[])[server.Address, ""])
        {
            ParseCloudClient.Instance.serverURL = address;
            var answer = Answer(ParseCloudClient.Instance.CallCloudFunctionAsync<Rank>("f", Parameters()));
            answer.code.ShouldBe(-101);
            answer.error.ShouldStartWith("NetworkError : ");
        }
    }

    [Fact]
    public void Parameters_that_cannot_be_sent_fail_the_call_and_not_the_caller()
    {
        var call = ParseCloudClient.Instance.CallCloudFunctionAsync<Rank>("f", Parameters(("when", DateTime.Now)));
        // No frame has run, so the task must already have failed when it is returned; Exception
        // would be null otherwise.
        call.Exception!.InnerException!.Message.ShouldBe("Unable to encode objects of type DateTime");
    }

    [Fact]
    public void The_cache_keeps_good_answers_apart_by_parameters()
    {
        using var server = new LocalServer(asked => asked.Contains("bad") ? (400, """{"code":1}""") : (200, """{"result":{}}"""));
        ParseCloudClient.Instance.serverURL = server.Address;

        // 50 and 100 are asked for, the second 50 comes from the cache, and "bad" is asked for
        // twice because failures are not kept: four requests.
        foreach (var limit in (object[])[50, 100, 50, "bad", "bad"])
            Answer(CloudFunctionCache.CallFunctionAsync<Rank>("GetGlobalRanking", Parameters(("limit", limit))));
        server.Asked.Count.ShouldBe(4);

        Answer(CloudFunctionCache.CallFunctionAsync<Rank>("GetGlobalRanking", Parameters(("limit", 50)), isForceRequest: true));
        server.Asked.Count.ShouldBe(5);

        // One frame now takes 61 seconds, by which time the kept answer for 50 is too old and is
        // requested again.
        stage.Step = 61;
        stage.Frames();
        Answer(CloudFunctionCache.CallFunctionAsync<Rank>("GetGlobalRanking", Parameters(("limit", 50))));
        server.Asked.Count.ShouldBe(6);
    }

    /// <summary>The test runs on the game's thread, so it must run frames while it waits.</summary>
    private T Answer<T>(Task<T> call)
    {
        stage.Until(() => call.IsCompleted).ShouldBeTrue();
        // Throws an AggregateException if the call has failed, so tests of a failed task read the
        // task itself.
        return call.Result;
    }

    private static Dictionary<string, object?> Parameters(params (string Name, object? Value)[] values) =>
        values.ToDictionary(value => value.Name, value => value.Value);

    private sealed class Rank
    {
        public int rank = 0;
    }
}
