namespace Stage.Web;

/// <summary>The side of a request that runs on other threads.</summary>
public sealed partial class WebRequest
{
    private async Task Run()
    {
        try
        {
            if (message is not null)
                bytes = await Fetch(message);
            else if (LocalPath() is { } path)
                bytes = await File.ReadAllBytesAsync(path, cancel.Token);
            else
                Error = "Malformed URL";

            if (message is null)
                Interlocked.Exchange(ref received, bytes?.Length ?? 0);
        }
        catch (Exception e)
        {
            IsNetworkError = message is not null;
            Error = e switch
            {
                SilenceException => TimedOut,
                OperationCanceledException => "Request aborted",
                HttpRequestException { InnerException: { } cause } => $"{e.Message} {cause.Message}",
                _ => e.Message,
            };
        }
        finally
        {
            isOver = true;
            over.SetResult();
            message?.Dispose();
        }
    }

    private async Task<byte[]> Fetch(HttpRequestMessage request)
    {
        using var response = await Listen(token => client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, token));
        replied = response.Headers;
        Status = (int)response.StatusCode;
        var size = response.Content.Headers.ContentLength;
        Interlocked.Exchange(ref expected, size ?? -1);

        await using var stream = await response.Content.ReadAsStreamAsync(cancel.Token);
        // What a server announces need not come, so it gets no more memory in advance than a song takes.
        using var body = new MemoryStream((int)Math.Clamp(size ?? 0, 0, LargestReserve));
        var buffer = new byte[FirstBufferSize];
        while (await Listen(token => stream.ReadAsync(buffer, token).AsTask()) is > 0 and var count)
        {
            body.Write(buffer, 0, count);
            Interlocked.Add(ref received, count);
        }

        if (!response.IsSuccessStatusCode)
            Error = $"HTTP/{response.Version} {Status} {response.ReasonPhrase}";

        return body.ToArray();
    }

    /// <summary>Waits for the next sign of life, for as long as the patience lasts.</summary>
    private async Task<T> Listen<T>(Func<CancellationToken, Task<T>> next)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(cancel.Token);
        silence.CancelAfter(Patience);
        try
        {
            return await next(silence.Token);
        }
        catch (OperationCanceledException) when (!cancel.IsCancellationRequested)
        {
            throw new SilenceException();
        }
    }

    /// <summary>Callers put the prefix before a plain path, so a percent sign may be part of the name.</summary>
    private string? LocalPath()
    {
        if (!Url.StartsWith(filePrefix, StringComparison.OrdinalIgnoreCase))
            return null;

        var path = Url[filePrefix.Length..];
        return File.Exists(path) ? path : Uri.UnescapeDataString(path);
    }

    private sealed class SilenceException : Exception;
}
