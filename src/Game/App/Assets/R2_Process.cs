/*
 * Holds the status, result and listeners of something that loads. The status goes from Idle
 * through Start to Download, perhaps on to Dependency, and ends at Complete or Error. The Trigger
 * methods make these moves, and a call that does not fit the current status changes nothing.
 * Result or error and the final status are set before the listeners of the end run, so these can
 * read them.
 */
using Stage.Frame;
using Stage.Routines;

namespace Game.App;

/// <summary>Something that loads: it starts, tells its progress, and ends once, with a result or an error. Routines can wait for it.</summary>
public abstract class R2_Process : IWait
{
    /// <summary>Real seconds between two reports of progress.</summary>
    private const double ProgressDelay = 0.02;

    private Action? _onStart;
    private Action<float>? _onProgress;
    private Action<string>? _onError;
    private Action<object>? _onComplete;
    /// <summary>
    /// Negative infinity lets the first report pass the delay, whatever the clock says.
    /// </summary>
    private double _lastProgressTime = double.NegativeInfinity;

    /// <summary>Why there is no result; empty while all is well.</summary>
    public string error { get; private set; } = "";

    public object? loadedData { get; private set; }

    public R2_ProcessStatus status { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float progress { get; private set; }

    public bool isProgress => status is R2_ProcessStatus.Download or R2_ProcessStatus.Dependency;

    public bool isComplete => status == R2_ProcessStatus.Complete;

    public bool isError => status == R2_ProcessStatus.Error;

    /// <summary>
    /// A waiting routine also goes on after an error, so it has to check isError or isComplete
    /// before it uses loadedData.
    /// </summary>
    public bool isDone => status is R2_ProcessStatus.Error or R2_ProcessStatus.Cancel or R2_ProcessStatus.Complete;

    bool IWait.IsOver => isDone;

    internal virtual void TriggerOnStart()
    {
        // This relies on the order of the enum's numbers: only Idle and Validate lie below Start.
        if (status >= R2_ProcessStatus.Start)
        {
            LogV2.LogWarning($"TriggerOnStart() - Something wrong ! Invalid status <{status}>");
            return;
        }
        status = R2_ProcessStatus.Start;
        // While these listeners run the status is Start, which isProgress does not cover, so an
        // end triggered from one of them is turned down with a warning.
        Call(_onStart, static call => call());
        status = R2_ProcessStatus.Download;
        TriggerOnProgress(0);
    }

    /// <summary>Reports that follow each other too closely are dropped.</summary>
    internal void TriggerOnProgress(float value)
    {
        // A dropped report leaves the progress property unchanged too. After one at 1.000 seconds,
        // one at 1.015 is dropped and one at 1.025 passes.
        if (!isProgress || Time.RealNow - _lastProgressTime < ProgressDelay)
            return;
        Report(value);
    }

    internal void WaitForDependencies()
    {
        // Dependency still counts as isProgress, so progress, error and completion are accepted as
        // before.
        if (status == R2_ProcessStatus.Download)
            status = R2_ProcessStatus.Dependency;
    }

    internal virtual void TriggerOnError(string message)
    {
        if (!isProgress)
        {
            LogV2.LogWarning($"TriggerOnError() - Something wrong ! Invalid status <{status}> : {message}");
            return;
        }
        error = message;
        status = R2_ProcessStatus.Error;
        Call(_onError, call => call(message));
    }

    internal virtual void TriggerOnComplete(object loaded)
    {
        if (!isProgress)
        {
            LogV2.LogWarning($"TriggerOnComplete() - Something wrong ! Invalid status <{status}>");
            return;
        }
        // Report is called directly to get past the delay; otherwise a report made just before
        // could swallow the final 1.
        Report(1);
        loadedData = loaded;
        status = R2_ProcessStatus.Complete;
        Call(_onComplete, call => call(loaded));
    }

    /// <summary>Each callback is kept once.</summary>
    protected void AddOnStart(Action call) => _onStart = (_onStart - call) + call;

    protected void AddOnProgress(Action<float> call) => _onProgress = (_onProgress - call) + call;

    protected void AddOnError(Action<string> call) => _onError = (_onError - call) + call;

    /// <summary>
    /// This only stores the callback; one added after completion is not called by it.
    /// </summary>
    protected void AddOnComplete(Action<object> call) => _onComplete = (_onComplete - call) + call;

    /// <summary>Calls every listener; one that fails does not keep the others from hearing.</summary>
    protected static void Call<T>(T? listeners, Action<T> call) where T : Delegate
    {
        if (listeners == null)
            return;
        // Delegates are immutable, so a listener that adds or removes others does not change this
        // round.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener);
            }
            catch (Exception exception)
            {
                // A static listener has no target, so its declaring type is reported instead.
                Fault.Report(listener.Target ?? listener.Method.DeclaringType, exception);
            }
        }
    }

    private void Report(float value)
    {
        _lastProgressTime = Time.RealNow;
        progress = value;
        Call(_onProgress, call => call(value));
    }
}
