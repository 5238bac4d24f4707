using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine.TapDriven;

/// <summary>A football stadium with lights under the fingers: every star is a goal.</summary>
public sealed class WorldCupReskinThemesActionThemes : IndipendentEffectActionThemes
{
    public SpriteRenderer? goal;
    public MotionPlayer? goalMotion;
    public Node? cloud1, cloud2, smoke1, smoke2;

    private GoalShow? show;

    /// <summary>How far the lights of held notes hang below their point.</summary>
    public float pivotHeight { get; private set; } = -0.31f;

    public override void OnChangeCameraSpeed(float speed)
    {
        var next = speed switch { < 4500 => -0.19f, < 5000 => -0.15f, _ => -0.13f };
        if (next == pivotHeight || effectTouch == null) return;
        pivotHeight = next;
        foreach (var effect in effectTouch.effectMultiNotes)
        foreach (var light in effect.Children) light.LocalPosition = light.LocalPosition with { Y = next };
    }

    protected override void Enabled()
    {
        base.Enabled();
        show ??= new GoalShow(goal, goalMotion);
        show.Fade();
    }

    protected override void ChangePhase(int phase)
    {
        show?.Cheer();
        if (phase == 1) Show(cloud1, cloud2);
        else if (phase == 2) Show(smoke1, smoke2);
    }
}
