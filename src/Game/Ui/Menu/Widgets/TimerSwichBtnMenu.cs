using Stage.Frame;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Keeps a button of the menu from being pressed twice in a moment.</summary>
public sealed class TimerSwichBtnMenu : Component
{
    private float timelc;

    /// <summary>Seconds between two presses.</summary>
    public float deltaTime { get; set; } = 0.25f;

    public bool timerState { get; private set; }

    /// <summary>False while the last press is too fresh.</summary>
    public bool StartTimer()
    {
        if (timerState) return false;
        timelc = 0;
        return timerState = true;
    }

    protected override void Update()
    {
        if (timerState && (timelc += Time.SmoothDelta) >= deltaTime) timerState = false;
    }
}
