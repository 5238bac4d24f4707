namespace Stage.Drawing;

/// <summary>A stretch of a rich text in one look, up to where the next one starts.</summary>
/// <param name="Start">The index of its first letter in the text without tags.</param>
/// <param name="Size">A factor of the style's size.</param>
readonly record struct TextSpan(int Start, bool Bold, bool Slanted, Tint? Colour, float Size, Sprite? Sprite);
