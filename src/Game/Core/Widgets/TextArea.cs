using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Core;

/// <summary>A label that says something for a moment: it fades in, stays and fades out.</summary>
public sealed class TextArea : Component
{
    private const float fading = 0.25f;

    /// <summary>How long the text stays.</summary>
    public float seconds = 1.5f;

    public void Show(string text)
    {
        Tween.Stop(this);
        Node.GetOrAdd<Label>().Text = text;
        var group = Node.GetOrAdd<Group>();
        group.Alpha = 0;
        Node.IsOn = true;
        new Sequence(this)
            .Then(group.FadeTo(1, fading))
            .Interval(seconds)
            .Then(group.FadeTo(0, fading))
            .OnDone(OnShowCompelete);
    }

    public void Hide()
    {
        Tween.Stop(this);
        Node.IsOn = false;
    }

    protected override void Created() => Hide();

    private void OnShowCompelete() => Hide();
}
