using Stage.Drawing;

namespace Game.Kit;

/// <summary>The sizes of text in the whole game; use <c>with</c> for another alignment.</summary>
public static class TypeScale
{
    /// <summary>No text is ever smaller; longer ones are shortened.</summary>
    public const float Smallest = 28;

    public static readonly TextStyle Small = new() { Size = 32, SmallestSize = Smallest, Rise = TextRise.Middle };
    public static readonly TextStyle Text = new() { Size = 36, SmallestSize = Smallest, Rise = TextRise.Middle };
    public static readonly TextStyle Title = new() { Size = 48, SmallestSize = 36, Weight = FontWeight.SemiBold, Rise = TextRise.Middle };
    public static readonly TextStyle Headline = new() { Size = 72, SmallestSize = 40, Weight = FontWeight.Bold, Rise = TextRise.Middle };
    public static readonly TextStyle Button = new() { Size = 40, SmallestSize = Smallest, Weight = FontWeight.Bold, Align = TextAlign.Center, Rise = TextRise.Middle, Wrap = false };
    /// <summary>Names of tabs, and counts.</summary>
    public static readonly TextStyle Tab = new() { Size = Smallest, Weight = FontWeight.SemiBold, Align = TextAlign.Center, Rise = TextRise.Middle, Wrap = false };

    public static TextStyle Centred(this TextStyle style) => style with { Align = TextAlign.Center };

    public static TextStyle OnTheRight(this TextStyle style) => style with { Align = TextAlign.Right };

    public static TextStyle Bold(this TextStyle style) => style with { Weight = FontWeight.SemiBold };

    /// <summary>One line, with digits that stand below each other.</summary>
    public static TextStyle Number(this TextStyle style) => style with { EvenDigits = true, Wrap = false };
}
