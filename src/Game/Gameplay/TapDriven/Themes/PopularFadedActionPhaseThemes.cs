namespace Game.Gameplay.TapDriven;

/// <summary>The blending stage in pale colours.</summary>
public sealed class PopularFadedActionPhaseThemes : PopularActionPhaseThemes
{
    public override void OnChangeCameraSpeed(float speed) => RaiseLights(speed, 200, (2500, 0), (2600, 100), (2800, 150));
}
