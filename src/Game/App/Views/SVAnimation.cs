namespace Game.App;

/// <summary>How a view comes and goes.</summary>
public sealed class SVAnimation
{
    /// <summary>Seconds.</summary>
    public float time { get; set; } = 0.2f;

    public SVPosition show { get; set; } = SVPosition.ZoomIn;

    public SVPosition hide { get; set; } = SVPosition.ZoomOut;

    public TweenType showEase { get; set; } = TweenType.EaseOut;

    public TweenType hideEase { get; set; } = TweenType.EaseIn;
}
