using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A bar of the menu that slides in and out of sight.</summary>
public sealed class MenuAnimItem : Component
{
    private const float Before = 0.1f, InSeconds = 0.25f, OutSeconds = 0.6f;

    /// <summary>How far from its place the hidden bar stands; below 0 under the screen.</summary>
    public float Away { get; set; }

    public bool IsShown { get; private set; } = true;

    public void SetActive(bool active)
    {
        if (IsShown == active) return;
        if (!IsLive)
        {
            Place(active);
            return;
        }
        IsShown = active;
        Tween.Stop(this.Box());
        this.Box().MoveYTo(active ? 0 : Away, active ? InSeconds : OutSeconds).Delay(Before).Ease(Ease.OutCubic).RealTime();
    }

    /// <summary>Puts the bar there without a move.</summary>
    public void Place(bool active)
    {
        IsShown = active;
        Tween.Stop(this.Box());
        this.Box().Position = this.Box().Position with { Y = active ? 0 : Away };
    }

    protected override void Disabled() => Place(IsShown);
}
