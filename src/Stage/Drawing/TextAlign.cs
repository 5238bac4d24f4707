namespace Stage.Drawing;

/// <summary>Where lines lie between the sides of their area.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>Where the block of lines lies between the top and the bottom of its area.</summary>
public enum TextRise
{
    Top,
    Middle,
    Bottom,
}
