/*
 * Turns on one effect at phase 1 and another at phase 3; other phases change nothing.
 */
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>Blue sky: leaves, then birds.</summary>
public sealed class BlueSkyActionPhaseThemes : ActionPhaseBGMainGameController
{
    public Node? effectLacay, effectChim;

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Show(effectLacay);
        else if (phase == 3) Show(effectChim);
    }
}
