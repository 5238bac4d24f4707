using System.Runtime.CompilerServices;

namespace Game.Content;

/// <summary>One step of what the content client does: how long it took, what came of it, and the steps within it.</summary>
/// <remarks>
/// A step that has begun is listed with <see cref="HoneycombManager"/> until it is finished or killed. Finishing one finishes those
/// within it. Steps belong to the game's thread. What can be noted of them is in Activity.Values.cs.
/// </remarks>
public sealed partial class Activity
{
    private readonly List<Activity> children = [];

    // The place of an error is known, here or further out.
    private bool hasStackTrack;

    /// <summary>The outermost step of something; it begins now.</summary>
    public Activity(string name) : this(name, null, Now)
    {
    }

    /// <param name="startTime">In milliseconds since 1970, by the service's clock.</param>
    private Activity(string name, Activity? parent, long startTime)
    {
        Parent = parent;
        Trace = new TraceData(name, parent?.Trace, startTime);
        IsFinished = parent is { IsFinished: true };
        parent?.children.Add(this);
        if (!IsFinished) HoneycombManager.AddActivity(this);
    }

    public Activity? Parent { get; }

    public IReadOnlyList<Activity> Children => children;

    /// <summary>What telemetry is told of it.</summary>
    public TraceData Trace { get; }

    /// <summary>The same for all steps of one thing.</summary>
    public string TraceId => Trace.trace_id;

    public bool IsFinished { get; private set; }

    private static long Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    private Activity Root => Parent?.Root ?? this;

    /// <summary>A step within this one, which begins now.</summary>
    public Activity CreateChild(string name) => new(name, this, Now + Trace.deltaTimestamp);

    /// <inheritdoc cref="Activity(string, Activity?, long)"/>
    public Activity CreateChild(string name, long startTime) => new(name, this, startTime);

    public Activity CreateChildWithServiceName(string name, string serviceName) => CreateChild(name).SetServiceName(serviceName);

    /// <summary>Decides whether telemetry hears of this step and those within it: of one trace in so many, of none for 0.</summary>
    public Activity PresamplingWithValue(int samplingValue) => SetSampling(PreSampling(samplingValue, TraceId), samplingValue);

    /// <summary>The service has decided for the whole trace.</summary>
    public Activity SetRootSampling(bool status, int value) => Root.SetSampling(status, value);

    /// <summary>The service's clock is ahead by so many milliseconds; the step and those within it keep its time.</summary>
    public void SetDeltaTime(long deltaTime)
    {
        foreach (var step in Below())
        {
            step.Trace.startTime += deltaTime - step.Trace.deltaTimestamp;
            step.Trace.deltaTimestamp = deltaTime;
        }
    }

    /// <summary>Ends it and all that still runs within it, and tells telemetry.</summary>
    /// <param name="errorMessage">Empty when it went well.</param>
    /// <param name="manualEndTime">By the service's clock; now when it is 0.</param>
    public void FinishSpan(string errorMessage = "", long manualEndTime = 0, [CallerFilePath] string file = "", [CallerMemberName] string method = "", [CallerLineNumber] int line = 0)
    {
        if (IsFinished) return;
        hasStackTrack = errorMessage.Length > 0;
        if (hasStackTrack && Parent is not { hasStackTrack: true })
        {
            var name = Path.GetFileNameWithoutExtension(file.Replace('\\', '/'));
            Set("error.stacktrace", $"{Path.GetFileName(file.Replace('\\', '/'))}:{name}:{method}:{line}");
        }
        foreach (var step in children) step.FinishSpan(errorMessage, 0, file, method, line);
        IsFinished = true;
        Trace.FinishTrace(errorMessage, manualEndTime == 0 ? Now + Trace.deltaTimestamp : manualEndTime);
        HoneycombManager.Send(Trace);
        HoneycombManager.RemoveActivity(this);
    }

    /// <summary>Forgets it and all within it. Telemetry hears nothing.</summary>
    public void KillEvent()
    {
        foreach (var step in Below())
        {
            step.IsFinished = true;
            HoneycombManager.RemoveActivity(step);
        }
    }

    /// <summary>The same answer for the same id, for as long as the game runs.</summary>
    internal static bool PreSampling(int sampleRate, string id) => sampleRate > 0 && (uint)id.GetHashCode() <= (uint.MaxValue - 1) / (uint)sampleRate;

    private Activity SetSampling(bool status, int value)
    {
        foreach (var step in Below()) (step.Trace.samplingStatus, step.Trace.samplingValue) = (status, value);
        return this;
    }

    private IEnumerable<Activity> Below() => children.SelectMany(static step => step.Below()).Prepend(this);
}
