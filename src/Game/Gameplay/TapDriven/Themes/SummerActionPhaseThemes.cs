using Game.Cosmetics;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>Summer at the beach: a ball, birds, and clouds in the evening light.</summary>
public class SummerActionPhaseThemes : IndipendentEffectActionThemes
{
    public MotionPlayer? ball;
    public Node? chim;
    public List<CloudsMove> clouds = [];
    public Tint colorClouds = Tint.White;
    public float speed_1_star_clouds = 15;

    public override void Enter(PaintedStage place)
    {
        base.Enter(place);
        clouds = [.. place.Node.GetAllBelow<CloudsMove>()];
    }

    protected override void ChangePhase(int phase)
    {
        if (phase == 1)
        {
            Run(RandomMoments.Repeat(8, 20, () => ball?.Play("Ball")));
            foreach (var cloud in clouds) (cloud.speed, cloud.randomDelay) = (speed_1_star_clouds, speed_1_star_clouds - 5);
        }
        else if (phase == 2)
        {
            Show(chim);
        }
        else if (phase == 3)
        {
            foreach (var cloud in clouds) cloud.rend.Colour = colorClouds;
        }
    }
}
