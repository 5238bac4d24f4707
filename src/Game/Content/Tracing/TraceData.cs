using System.Security.Cryptography;
using Stage.Device;

namespace Game.Content;

/// <summary>What telemetry is told of one step. Times are in milliseconds since 1970.</summary>
public sealed class TraceData
{
    private const int TraceBytes = 16, SpanBytes = 8;

    /// <summary>What is the same for all steps of a run. It says which kind of machine this is, not whose.</summary>
    private static readonly Lazy<KeyValuePair<string, object>[]> machine = new(static () =>
    [
        new("device.device_model", DeviceInfo.Model), new("device.operating_system", DeviceInfo.System),
        new("device.system_memory_size", DeviceInfo.MemoryMegabytes), new("device.processor_count", Environment.ProcessorCount),
        new("app.locale", DeviceLanguage.Tag), new("app.trove_version", TroveConstant.VERSION), new("request.base_url", "v4"),
    ]);

    internal TraceData(string name, TraceData? parent, long startTime)
    {
        this.name = name;
        trace_id = parent?.trace_id ?? RandomNumberGenerator.GetHexString(TraceBytes * 2, lowercase: true);
        parent_id = parent?.span_id ?? "";
        this.startTime = startTime;
        if (parent != null) (deltaTimestamp, samplingStatus, samplingValue) = (parent.deltaTimestamp, parent.samplingStatus, parent.samplingValue);
    }

    public string name { get; }

    public string trace_id { get; }

    public string span_id { get; } = RandomNumberGenerator.GetHexString(SpanBytes * 2, lowercase: true);

    /// <summary>The step around it; empty for the outermost.</summary>
    public string parent_id { get; }

    public long startTime { get; internal set; }

    public long duration_ms { get; private set; }

    /// <summary>How far the service's clock is ahead of this machine's.</summary>
    public long deltaTimestamp { get; internal set; }

    /// <summary>Telemetry hears of it.</summary>
    public bool samplingStatus { get; internal set; }

    /// <summary>It stands for so many steps of its kind.</summary>
    public int samplingValue { get; internal set; }

    public string errorMessage { get; private set; } = "";

    /// <summary>What was noted of it, by the names that telemetry knows.</summary>
    public Dictionary<string, object> Fields { get; } = new() { ["service.name"] = "trove-sdk" };

    /// <summary>All of it, as one event.</summary>
    public Dictionary<string, object> ToEvent() => new(machine.Value.Concat(Fields))
    {
        ["name"] = name, ["trace.trace_id"] = trace_id, ["trace.span_id"] = span_id, ["trace.parent_id"] = parent_id,
        ["duration_ms"] = duration_ms, ["deltaTimestamp"] = deltaTimestamp, ["sampling_value"] = samplingValue,
        // Whoever reads these events knows the name with the blank at its end.
        ["error"] = errorMessage.Length > 0, ["error.message "] = errorMessage,
    };

    internal void FinishTrace(string error, long endTime)
    {
        errorMessage = error;
        duration_ms = endTime - startTime;
    }
}
