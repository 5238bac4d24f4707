using Stage.Nodes;
using Stage.Ui;

namespace Game.Analytics;

/// <summary>Reports once that something was scrolled into view; again after the screen around it was closed.</summary>
public sealed class SendEventImp : Component
{
    public string evt = "", param = "", val = "";

    /// <summary>What is in view from the beginning was not scrolled there.</summary>
    public bool isInorgFirstFrame;

    /// <summary>The part of the screen that counts as in view; without it nothing is reported.</summary>
    public Box? targetRect;

    /// <summary>Hiding this makes the next sighting count again.</summary>
    public Node? targetReactive;

    private bool isSent, isDoneInorg;

    public void onResetTarget() => isSent = false;

    protected override void Started()
    {
        if (targetReactive != null) targetReactive.GetOrAdd<TargetReActiveAction>().OnHidden = onResetTarget;
    }

    protected override void Update()
    {
        if (isSent || targetRect == null) return;
        var (view, own) = (targetRect.OnScreen, Node.Box().OnScreen);
        if (own.Left < view.Left || own.Left >= view.Right || own.Top < view.Bottom || own.Top >= view.Top) return;
        if (isInorgFirstFrame && !isDoneInorg)
        {
            isDoneInorg = true;
            return;
        }
        isSent = true;
        if (evt.Length > 0) AnalyticsHelper.Instance.LogNormalAnalytic(evt, param, val);
    }
}
