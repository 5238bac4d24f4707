using Stage.Tweens;

namespace Stage.Drawing;

/// <summary>Fading and colouring whatever has a colour.</summary>
public static class ColourTweens
{
    public static Tween ColourTo(this IColoured drawn, Tint end, float seconds) =>
        Tween.To(drawn, () => drawn.Colour, value => drawn.Colour = value, end, seconds, Tint.Lerp);

    /// <summary>Changes the opacity and leaves the colour to others.</summary>
    public static Tween FadeTo(this IColoured drawn, float alpha, float seconds) =>
        Tween.To(drawn, () => drawn.Colour.A, value => drawn.Colour = drawn.Colour.WithAlpha(value), alpha, seconds, float.Lerp);
}
