using Stage.Routines;

namespace Game.App;

/// <summary>Work on another thread that a routine waits for. It ends with a result or with an error, and never throws.</summary>
internal sealed class R2_AsyncOperation<T>(Func<T> work) : IWait where T : class
{
    private readonly Task<T> task = Task.Run(work);

    public bool IsOver => task.IsCompleted;

    public T? Result => task.IsCompletedSuccessfully ? task.Result : null;

    /// <summary>Null after a success.</summary>
    public string? Error => task.Exception?.InnerException!.Message;
}
