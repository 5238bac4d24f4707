using System.Collections.Concurrent;
using System.Text;
using Stage.Web;

namespace Game.Content;

/// <summary>Posts events to the telemetry service, many at once. What it refuses is lost. Any thread may add to them.</summary>
public sealed class HoneycombService(string apiHost, string writeKey)
{
    public const int BatchSize = 100;

    private readonly ConcurrentQueue<HoneycombEvent> queue = new();

    public string DefaultDataSet { get; init; } = "";

    public void QueueEvent(HoneycombEvent happened) => queue.Enqueue(happened);

    /// <summary>Sends all that waits, one request after the other.</summary>
    public async Task Flush()
    {
        while (!queue.IsEmpty)
        {
            var batch = new List<HoneycombEvent>(BatchSize);
            while (batch.Count < BatchSize && queue.TryDequeue(out var next)) batch.Add(next);
            foreach (var set in batch.GroupBy(static happened => happened.DataSetName)) await SendBatchAsync([.. set], set.Key).ConfigureAwait(false);
        }
    }

    private async Task SendBatchAsync(List<HoneycombEvent> events, string dataSetName)
    {
        var body = events.ConvertAll(static happened => new Dictionary<string, object>
        {
            ["time"] = happened.EventTime.UtcDateTime.ToString("yyyy-MM-ddTHH:mm:ss.fffZ"), ["data"] = happened.Data,
        });
        using var request = WebRequest.Post($"{apiHost}/1/batch/{Uri.EscapeDataString(dataSetName).Replace("%20", "+")}", Encoding.UTF8.GetBytes(JsonMapper.Write(body)), "application/json")
            .WithHeader("X-Honeycomb-Team", writeKey).Send();
        await request.Finished.ConfigureAwait(false);
        if (request.Error != null) TroveDebug.Warning("Error sending information to honeycomb status:" + request.Status);
    }
}
