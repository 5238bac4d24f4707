using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A football stadium: every star is a goal.</summary>
public class WorldCupThemesActionThemes : IndipendentEffectActionThemes
{
    public SpriteRenderer? goal;
    public MotionPlayer? goalMotion;
    public Node? cloud1, cloud2, smoke1, smoke2;

    private GoalShow? show;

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
