using System.Globalization;
using Stage.Storage;

namespace Game.Content;

// What each call consists of, and how long that takes. The service knows the steps by the headers, and may add its own to them.
public sealed partial class GameService
{
    private const string SamplingKey = "key_sampling_value_";

    /// <summary>Begins something that is asked of the service.</summary>
    /// <param name="kind">The service says for each kind of call how much of it is recorded: "init", "refresh", "search", "content", "artist", "license".</param>
    private static Activity Begin(string name, string kind) => new Activity(name).PresamplingWithValue(Preferences.GetInt(SamplingKey + kind));

    private static SdkResponse<T> End<T>(Activity span, SdkResponse<T> result) where T : class
    {
        span.SetResultCode(result.ResultCode).FinishSpan(result.ErrorMessage);
        return result;
    }

    /// <summary>Sends one request as a step of what it is for.</summary>
    private async Task<HttpResponse> Send(Activity span, string kind, string path, string? body)
    {
        var call = span.CreateChild(HoneycombEvents.TROVE_CALL_API).SetEndpoint(Endpoint + path).SetRequestData(body == null ? "GET" : "POST", path.Split('?')[0]);
        var request = call.CreateChild(HoneycombEvents.TROVE_API_REQUEST);
        SetTracingHeader(call);
        var response = await api.AsyncCallApi(Endpoint + path, body);
        call.SetStatusCode(response.StatusCode);
        if (response.HasError) call.SetResponseCode(response.ResponseCode, response.ErrorMessage, response.ErrorDetail);
        else if (response.Observability is { } told) GetObservability(told, span, call, request, kind);
        call.FinishSpan(response.ErrorMessage);
        return response;
    }

    private void SetTracingHeader(Activity span)
    {
        var (trace, id) = (span.TraceId, span.Trace.span_id);
        api.SetHeader("x-honeycomb-trace", $"1;trace_id={trace},parent_id={id}");
        api.SetHeader("x-honeycomb-timestamp-client-sent", DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture));
        api.SetHeader("traceparent", $"00-{trace}-{id}");
        api.SetHeader("tracestate", "");
    }

    /// <summary>Takes over what the service decides of the trace, and puts the steps on its clock.</summary>
    private static void GetObservability(Observability told, Activity root, Activity call, Activity request, string kind)
    {
        if (told.SamplingValue is { } wanted && wanted != Preferences.GetInt(SamplingKey + kind)) Preferences.SetInt(SamplingKey + kind, wanted);
        if (told is not { ClientSent: { } sent, ServerReceived: { } received, ServerSent: { } answered }) return;
        if (root.Parent == null) root.SetRootSampling(told.SamplingStatus, told.SamplingValue ?? 0);
        var now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        var ahead = (received - sent + (answered - now)) / 2;
        root.SetDeltaTime(ahead);
        request.FinishSpan("", received);
        call.CreateChild(HoneycombEvents.TROVE_API_RESPONSE, answered).FinishSpan("", now + ahead);
        call.CreateChild(HoneycombEvents.TROVE_RESPONSE_HANDLER);
    }
}
