using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Charts.TapDriven;

/// <summary>A row of marks, one for each record that was broken.</summary>
public sealed class RecordView : Component
{
    public Toggle[] recordItem = [];
    public Group widget = null!;

    /// <summary>At once without a duration.</summary>
    public void SetVisible(bool visible, float fadeDuration)
    {
        Tween.Stop(widget);
        var alpha = visible ? 1 : 0;
        if (fadeDuration <= 0)
        {
            widget.Alpha = alpha;
            widget.Node.IsOn = visible;
            return;
        }

        if (visible) widget.Node.IsOn = true;
        widget.FadeTo(alpha, fadeDuration).OnDone(() => widget.Node.IsOn = visible);
    }

    /// <summary>Marks the first ones; the others stay empty, or leave the row.</summary>
    public void ShowNumRecord(int num, bool hideInactive)
    {
        if (recordItem.Length < num) return;
        for (var i = 0; i < recordItem.Length; i++)
        {
            recordItem[i].Node.IsOn = i < num || !hideInactive;
            recordItem[i].SetQuietly(i < num);
        }
    }
}
