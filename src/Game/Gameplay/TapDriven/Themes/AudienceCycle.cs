using Stage.Drawing;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>An audience of several pictures that take turns: the next fades in before the last one fades out.</summary>
public sealed class AudienceCycle(IReadOnlyList<SpriteRenderer> pictures)
{
    private const float FadeTime = 2;

    private Tween? running;

    public void Start()
    {
        if (pictures.Count > 0) Show(0);
    }

    public void Stop() => running?.Stop();

    private void Show(int index) => running = pictures[index].FadeTo(1, FadeTime).OnDone(() =>
    {
        var before = pictures[(index + pictures.Count - 1) % pictures.Count];
        running = before.FadeTo(0, FadeTime).OnDone(() => Show((index + 1) % pictures.Count));
    });
}
