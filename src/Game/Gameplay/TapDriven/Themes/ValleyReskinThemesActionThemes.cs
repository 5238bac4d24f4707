using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>A valley: leaves, then birds.</summary>
public sealed class ValleyReskinThemesActionThemes : IndipendentEffectActionThemes
{
    public Node? effectLacay, effectChim;

    public override void OnChangeCameraSpeed(float speed) =>
        RaiseLights(speed, 740, (2500, 340), (2600, 440), (2800, 540), (3000, 640));

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Show(effectLacay);
        else if (phase == 3) Show(effectChim);
    }
}
