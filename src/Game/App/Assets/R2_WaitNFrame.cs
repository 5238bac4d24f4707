using System.Collections;
using Stage.Routines;

namespace Game.App;

/// <summary>Calls back after a number of frames, at least one. Routines can wait for it as well.</summary>
public sealed class R2_WaitNFrame : IWait
{
    private readonly Action? onComplete;
    private int nFrame;

    public R2_WaitNFrame(int nFrame, Action? onComplete = null)
    {
        (this.nFrame, this.onComplete) = (Math.Max(nFrame, 1), onComplete);
        Resources2.Api.Run(Count());
    }

    public bool IsOver => nFrame == 0;

    private IEnumerator Count()
    {
        for (; nFrame > 0; nFrame--)
            yield return null;
        onComplete?.Invoke();
    }
}
