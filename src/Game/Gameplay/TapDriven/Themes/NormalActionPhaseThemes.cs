using Game.Config;
using Stage.Motions;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The usual stage: bubbles, then snow, then shooting stars.</summary>
public sealed class NormalActionPhaseThemes : ActionPhaseBGMainGameController
{
    public const string TRIGGER_NORMAL = "Reset", TRIGGER_FIRST_STAR = "FirstStar", TRIGGER_SECOND_CROWN = "SecondCrown", TRIGGER_FIRST_CROWN = "FirstCrown";

    public MotionPlayer? animator;
    public Particles? bubbles, winter, snow, starFly;

    protected override void ChangePhase(int phase)
    {
        switch (phase)
        {
            case 1:
                animator?.Trigger(TRIGGER_FIRST_STAR);
                if (bubbles != null) bubbles.Limit = 10;
                Show(bubbles?.Node, ConfigManager.Instance.configs is { usesnowingame: true } ? winter?.Node : null);
                break;
            case 2:
                Play(snow);
                break;
            case 3:
                if (bubbles != null) bubbles.Limit = 100;
                break;
            case 4:
                animator?.Trigger(TRIGGER_FIRST_CROWN);
                snow?.Stop();
                if (snow != null) snow.Node.IsOn = false;
                Play(starFly);
                break;
            case 5:
                animator?.Trigger(TRIGGER_SECOND_CROWN);
                Play(snow);
                break;
        }
    }

    private static void Play(Particles? particles)
    {
        Show(particles?.Node);
        particles?.Play();
    }
}
