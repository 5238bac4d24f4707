using System.Collections;
using Stage.Routines;

namespace Game.App;

/// <summary>A step of loading that others can wait for, such as a download. Only a few of each kind run at a time.</summary>
/// <typeparam name="TSelf">The class itself, which its setters return.</typeparam>
public abstract class R2_Loader<T, TSelf> : IWait where T : class where TSelf : R2_Loader<T, TSelf>
{
    /// <summary>The most of this kind that run at once.</summary>
    public static int Loader_M { get; set; } = 5;

    /// <summary>How many of this kind run.</summary>
    public static int Loader_N { get; private set; }

    private Action? onStart;
    private Action<float>? onProgress;
    private Action<T>? onComplete;
    private Action<string>? onError;
    private Action? onEnd;
    private bool isStarted;

    /// <summary>Why there is no result; empty while all is well.</summary>
    public string error { get; protected set; } = "";

    public T? dataT { get; protected set; }

    public float progress { get; private set; }

    public bool isDone { get; private set; }

    public bool isError => error.Length > 0;

    bool IWait.IsOver => isDone;

    protected virtual bool canStartRoutine => Loader_N < Loader_M;

    public TSelf SetOnStart(Action call) => With(onStart = (onStart - call) + call);

    public TSelf SetOnProgress(Action<float> call) => With(onProgress = (onProgress - call) + call);

    public TSelf SetOnComplete(Action<T> call) => With(onComplete = (onComplete - call) + call);

    public TSelf SetOnError(Action<string> call) => With(onError = (onError - call) + call);

    /// <summary>Called last, whatever came of it.</summary>
    public TSelf SetOnEnd(Action call) => With(onEnd = (onEnd - call) + call);

    /// <summary>Starts as soon as there is room.</summary>
    public TSelf StartRoutine()
    {
        if (isStarted)
            LogV2.LogWarning("Something wrong! Routine has already started!");
        else
            Resources2.Api.Run(Whole());
        isStarted = true;
        return (TSelf)this;
    }

    /// <summary>Does the work, and leaves either <see cref="dataT"/> or <see cref="error"/>.</summary>
    protected abstract IEnumerator Load();

    protected void Report(float value)
    {
        progress = value;
        onProgress?.Invoke(value);
    }

    private IEnumerator Whole()
    {
        while (!canStartRoutine)
            yield return null;
        Loader_N++;
        try
        {
            onStart?.Invoke();
            yield return Load();
        }
        finally
        {
            Loader_N--;
            End();
        }
    }

    private void End()
    {
        isDone = true;
        if (dataT == null && !isError)
            error = "The load broke off.";
        if (isError)
            onError?.Invoke(error);
        else
            onComplete?.Invoke(dataT!);
        onEnd?.Invoke();
    }

    private TSelf With(Delegate? _) => (TSelf)this;
}
