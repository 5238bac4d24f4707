namespace Game.Config;

/// <summary>When players are shown how to move the perfect line.</summary>
public class ABPerfectLineOptimization
{
    public int numSongsToOnboardingAP = 3;
    public bool alwaysShowOnboardingSetting = true;
}
