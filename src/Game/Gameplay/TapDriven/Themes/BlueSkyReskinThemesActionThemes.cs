/*
 * Turns on effects at phases 1 and 3, and lifts the touch lights as speed grows.
 */
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>Blue sky over water: birds, then waves and foam.</summary>
public sealed class BlueSkyReskinThemesActionThemes : IndipendentEffectActionThemes
{
    public Node? chim, song, botbien;

    /// <summary>
    /// Bounds are inclusive: 2500 gives 315, 2501 gives 415, 2801 gives 615.
    /// </summary>
    public override void OnChangeCameraSpeed(float speed) => RaiseLights(speed, 615, (2500, 315), (2600, 415), (2800, 515));

    protected override void ChangePhase(int phase)
    {
        if (phase == 1) Show(chim);
        else if (phase == 3) Show(song, botbien);
    }
}
