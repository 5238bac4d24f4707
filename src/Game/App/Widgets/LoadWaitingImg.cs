/*
 * Swaps a waiting layout for the real one once each listed image reports success or TimeOut has
 * passed. Enabled restarts the clock and shows the placeholder; Update polls the images each
 * frame.
 */
using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

/// <summary>Shows a placeholder until a set of pictures has arrived, or until waiting has taken too long.</summary>
public sealed class LoadWaitingImg : Component
{
    public CanvasGroupController? WaitingLayout { get; set; }

    public CanvasGroupController? ObjLayout { get; set; }

    public List<LoadABImage2> ListLoadAbImg { get; } = [];

    /// <summary>Seconds.</summary>
    public float TimeOut { get; set; } = 3;

    public float CurrentTimeout { get; private set; }

    protected override void Enabled()
    {
        CurrentTimeout = 0;
        Show(isDone: false);
    }

    protected override void Update()
    {
        CurrentTimeout += Time.Delta;
        // An empty list counts as done, so the first update already shows the content.
        var isDone = ListLoadAbImg.TrueForAll(static image => image.isLoadSuccess);
        if (!isDone && CurrentTimeout > TimeOut)
        {
            LogV2.LogError("Fail to waiting this gameObject " + Node.Name);
            isDone = true;
        }
        if (!isDone)
            return;
        Show(isDone: true);
        // Switching itself off ends the polling; enabling it again starts a new wait.
        IsOn = false;
    }

    private void Show(bool isDone)
    {
        WaitingLayout?.ToggleOnOff(!isDone, true);
        ObjLayout?.ToggleOnOff(isDone, false);
    }
}
