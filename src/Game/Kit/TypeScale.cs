using Stage.Drawing;

namespace Game.Kit;

/// <summary>The sizes of text in the whole game; use <c>with</c> for another alignment.</summary>
public static class TypeScale
{
    public static readonly TextStyle Small = new() { Size = 28, Rise = TextRise.Middle };
    public static readonly TextStyle Text = new() { Size = 36, Rise = TextRise.Middle };
    public static readonly TextStyle Title = new() { Size = 48, Weight = FontWeight.SemiBold, Rise = TextRise.Middle };
    public static readonly TextStyle Headline = new() { Size = 72, Weight = FontWeight.Bold, Rise = TextRise.Middle };
    public static readonly TextStyle Button = new() { Size = 40, SmallestSize = 24, Weight = FontWeight.Bold, Align = TextAlign.Center, Rise = TextRise.Middle, Wrap = false };
}
