namespace Game.Gameplay.TapDriven;

/// <summary>The stadium with lights under the fingers.</summary>
public sealed class WorldCupReskinThemesActionThemes : WorldCupThemesActionThemes
{
    /// <summary>How far the lights of held notes hang below their point.</summary>
    public float pivotHeight { get; private set; } = -0.31f;

    public override void OnChangeCameraSpeed(float speed)
    {
        var next = speed switch { < 4500 => -0.19f, < 5000 => -0.15f, _ => -0.13f };
        if (next == pivotHeight || effectTouch == null) return;
        pivotHeight = next;
        foreach (var effect in effectTouch.effectMultiNotes)
        foreach (var light in effect.Children) light.LocalPosition = light.LocalPosition with { Y = next };
    }
}
