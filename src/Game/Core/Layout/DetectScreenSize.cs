using Stage.Drawing;

namespace Game.Core;

/// <summary>Tells the class of the screen that the game is laid out for: the phone that it draws, whatever the monitor.</summary>
public sealed class DetectScreenSize : MonoSingleton<DetectScreenSize>
{
    /// <summary>The phone is taken to be that large, in inches from corner to corner.</summary>
    private const float phoneDiagonal = 5.5f;

    public ScaleScreenType scaleScreenType { get; private set; }

    public static ScaleScreenType Classify(float width, float height, float diagonalInches)
    {
        var ratio = MathF.Max(width, height) / MathF.Min(width, height);
        if (ratio >= 2 && diagonalInches >= 6)
            return ScaleScreenType.Promax;

        return diagonalInches > 6.5f && ratio is < 1.7f or > 1.8f and < 2 ? ScaleScreenType.Ipad : ScaleScreenType.FullHD;
    }

    protected override void Created() => scaleScreenType = Classify(Screen.Width, Screen.Height, phoneDiagonal);
}
