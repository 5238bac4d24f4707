using System.Globalization;
using Stage.Web;

namespace Game.Content;

/// <summary>What a reply of the service tells of its own time, in milliseconds since 1970, and of how much it wants to hear. All of it may be missing.</summary>
/// <param name="SamplingStatus">The service records this trace.</param>
/// <param name="SamplingValue">One trace in so many is recorded; null when the reply does not say.</param>
/// <param name="ClientSent">As the request said.</param>
public sealed record Observability(bool SamplingStatus, int? SamplingValue, long? ClientSent, long? ServerReceived, long? ServerSent)
{
    private const string Prefix = "x-honeycomb-";

    public static Observability Of(WebRequest reply) => new(
        bool.TryParse(reply.ReplyHeader(Prefix + "sampling-status"), out var isSampled) && isSampled, (int?)Read(reply, "sampling-value"),
        Read(reply, "timestamp-client-sent"), Read(reply, "timestamp-server-received"), Read(reply, "timestamp-server-sent"));

    private static long? Read(WebRequest reply, string name) =>
        long.TryParse(reply.ReplyHeader(Prefix + name), CultureInfo.InvariantCulture, out var number) ? number : null;
}
