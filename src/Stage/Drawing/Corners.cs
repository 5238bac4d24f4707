namespace Stage.Drawing;

/// <summary>A colour for each corner of a rectangle, blended in between.</summary>
public readonly record struct Corners(Tint BottomLeft, Tint TopLeft, Tint TopRight, Tint BottomRight)
{
    public static Corners Vertical(Tint top, Tint bottom) => new(bottom, top, top, bottom);

    /// <summary>True when left and right do not differ, so that two triangles blend without a visible seam.</summary>
    public bool IsVertical => BottomLeft == BottomRight && TopLeft == TopRight;

    /// <summary>The colour at a point given in parts of the width and height, from the bottom left.</summary>
    public Tint At(float x, float y)
    {
        var bottom = BottomLeft * (1 - x) + BottomRight * x;
        var top = TopLeft * (1 - x) + TopRight * x;
        return bottom * (1 - y) + top * y;
    }
}
