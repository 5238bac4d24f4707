using Game.Cosmetics;
using Stage.Motions;

namespace Game.Gameplay.TapDriven;

/// <summary>A night of fireworks, with planes over it.</summary>
public sealed class IndependenceDayAPThemes : ActionPhaseBGMainGameController
{
    public MotionPlayer? planes;

    /// <summary>Each fires a show, with the shortest and the longest time between two rockets.</summary>
    public List<Action<float, float>> fireworks = [];
    public float minRandom = 0.5f, maxRandom = 2;

    public override void Enter(PaintedStage place)
    {
        base.Enter(place);
        foreach (var show in place.Node.GetAllBelow<FireworkShow>())
        {
            fireworks.Add((shortest, longest) =>
            {
                show.Node.IsOn = true;
                show.ActiveEffect(shortest, longest);
            });
        }
    }

    /// <summary>Shows all of it at once.</summary>
    public void OnTest()
    {
        ChangePhase(1);
        ChangePhase(2);
    }

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Run(RandomMoments.Repeat(5, 14, () => planes?.Play("Planes")));
        else if (phase == 2) foreach (var fire in fireworks) fire(minRandom, maxRandom);
    }
}
