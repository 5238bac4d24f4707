using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.App;

/// <summary>Shows, hides and fades a part of the interface as a whole. Works once it has been shown.</summary>
public sealed class CanvasGroupController : Component
{
    private Group? mCanvasGroup;

    public bool isON() => mCanvasGroup is { Interactable: true };

    public bool isVisible() => mCanvasGroup is { Alpha: > 0 };

    public float CanvasWidth() => mCanvasGroup == null ? 0 : this.Box().Width;

    /// <param name="affectGameObj">Also switches the node.</param>
    public void ToggleOnOff(bool isON, bool affectGameObj = false)
    {
        if (mCanvasGroup == null)
            return;
        Open(isON);
        mCanvasGroup.Alpha = isON ? 1 : 0;
        if (affectGameObj)
            Node.IsOn = isON;
    }

    /// <summary>Takes presses, or none, from now on, and fades meanwhile.</summary>
    public void ToggleFadeOnOff(bool isON, float timer, bool affectGameObj = false)
    {
        if (mCanvasGroup == null)
            return;
        Open(isON);
        mCanvasGroup.FadeTo(isON ? 1 : 0, timer).OnDone(() =>
        {
            if (affectGameObj)
                Node.IsOn = isON;
        });
    }

    protected override void Enabled() => mCanvasGroup ??= Node.GetOrAdd<Group>();

    /// <summary>The latest call counts: a fade that still runs would take its alpha back.</summary>
    private void Open(bool isON)
    {
        Tween.Stop(mCanvasGroup!);
        mCanvasGroup!.Interactable = mCanvasGroup.BlocksPresses = isON;
    }
}
