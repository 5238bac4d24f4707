/*
 * Checks file downloads against a local HTTP server: retries after silence or errors, sharing of
 * fetched files, storage by version, and the answer to an empty address. Callbacks collect the
 * results, the tests run frames until one arrives, and the server's list of requests tells a
 * download from a stored copy.
 */
using Game.Core;

namespace Game.Tests.Core;

public sealed class DownloadTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// With maxRetry at 2 there are attempts 0, 1 and 2, and the final callback gets null with
    /// attempt 2. The error callback is expected just once, for attempt 0.
    /// </summary>
    [Theory]
    [InlineData(true, "timeout")]
    [InlineData(false, "HTTP/1.1 500 Internal Server Error")]
    public void Silence_and_errors_are_tried_again_then_answered_with_nothing(bool isSilent, string reason)
    {
        using var server = new LocalServer(_ => isSilent ? null : (500, "broken"));
        var results = new List<(WWW? Request, int Attempt)>();
        var errors = new List<string>();

        DownloadFileUtil.Instance.OnDownloadFile2<byte[]>(server.Address, (request, attempt) => results.Add((request, attempt)),
            secondTimeout: isSilent ? 0.2f : 10, maxRetry: 2, onDownloadError: (attempt, error) => errors.Add($"{attempt} {error}"));
        stage.Until(() => results.Count > 0).ShouldBeTrue();

        results.ShouldBe([(null, 2)]);
        // A busy machine may send a request only after it has lost its patience.
        server.Asked.Count.ShouldBeInRange(isSilent ? 1 : 3, 3);
        errors.ShouldBe([$"0 {reason}"]);
    }

    [Fact]
    public void A_file_that_was_fetched_is_shared()
    {
        using var server = new LocalServer(_ => (200, "notes"));
        var texts = new List<string>();
        void Fetch() => DownloadFileUtil.Instance.OnDownloadFile(server.Address + "a", request => texts.Add(request!.text));

        Fetch();
        stage.Until(() => texts.Count == 1).ShouldBeTrue();
        Fetch();

        // No frame runs after the second Fetch, so a shared file must call back before the method
        // returns.
        texts.ShouldBe(["notes", "notes"]);
        server.Asked.Count.ShouldBe(1);
    }

    [Fact]
    public void A_kept_file_is_fetched_again_only_for_another_version()
    {
        using var server = new LocalServer(_ => (200, "texts"));
        var texts = new List<string>();
        // The second request for version 1 is served from the kept copy and version 2 goes to the
        // server again, which makes two requests for three answers.
        foreach (var version in (int[])[1, 1, 2])
        {
            var before = texts.Count;
            // The text and the request arrive through different callbacks. Both add to the same
            // list, so the wait ends whichever of them is used.
            AssetDownloader.Instance.DownloadAndCacheAsset(server.Address, version, null, texts.Add, request => texts.Add(request.text), 10);
            stage.Until(() => texts.Count > before).ShouldBeTrue();
        }

        texts.ShouldBe(["texts", "texts", "texts"]);
        server.Asked.Count.ShouldBe(2);
    }

    [Fact]
    public void Of_a_bundle_each_version_is_downloaded_once()
    {
        // The bundle is opened as an archive; an end record without entries is enough for
        // assetBundle not to be null.
        const string emptyArchive = "PK\x05\x06\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0";
        using var server = new LocalServer(_ => (200, emptyArchive));
        foreach (var version in (int[])[1, 1, 2, 1])
        {
            // Disposed at the end of each round, before the next request starts.
            using var request = WWW.LoadFromCacheOrDownload(server.Address, version);
            stage.Until(() => request.isDone).ShouldBeTrue();
            request.assetBundle.ShouldNotBeNull();
        }

        server.Asked.Count.ShouldBe(3);
    }

    [Fact]
    public void An_empty_address_answers_at_once()
    {
        var isAnswered = false;
        // The flag turns true only if the callback has run and was given null, and no frame passes
        // before it is checked.
        DownloadFileUtil.Instance.OnDownloadFile("", request => isAnswered = request is null);
        isAnswered.ShouldBeTrue();
    }
}
