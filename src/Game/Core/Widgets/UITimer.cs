using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Counts seconds down on a label.</summary>
public sealed class UITimer : Component
{
    private int shown = -1;

    public Label? countText;

    public event Action? OnStart;

    public event Action? OnComplete;

    /// <summary>Seconds left.</summary>
    public float timer { get; private set; }

    public float countdownTime { get; private set; }

    public bool isComplete { get; private set; }

    public bool shouldStart { get; private set; }

    public void Init(float time, bool run)
    {
        timer = countdownTime = time;
        isComplete = shouldStart = false;
        Show();
        if (run)
            Run();
    }

    /// <summary>Starts from the full time.</summary>
    public void Run()
    {
        timer = countdownTime;
        isComplete = false;
        shouldStart = true;
        OnStart?.Invoke();
    }

    protected override void Update()
    {
        if (!shouldStart || isComplete)
            return;

        timer = MathF.Max(0, timer - Time.Delta);
        Show();
        if (timer > 0)
            return;

        isComplete = true;
        OnComplete?.Invoke();
    }

    /// <summary>Writes only when the number changes, which keeps the frames free of garbage.</summary>
    private void Show()
    {
        var seconds = (int)MathF.Ceiling(timer);
        if (seconds == shown || countText is null)
            return;

        shown = seconds;
        countText.Text = $"{seconds}s";
    }
}
