using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>A piano by the water: birds, then waves and foam.</summary>
public sealed class PianoActionPhaseThemes : ActionPhaseBGMainGameController
{
    public Node? chim, song, botbien;

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Show(chim);
        else if (phase == 3) Show(song, botbien);
    }
}
