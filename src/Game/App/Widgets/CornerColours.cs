using Stage.Drawing;
using Stage.World;

namespace Game.App;

/// <summary>Four colours that blend over a picture, as tables write them: from the upper left clockwise.</summary>
public sealed class CornerColours
{
    public string upperLeft = "white";
    public string upperRight = "white";
    public string lowerRight = "white";
    public string lowerLeft = "white";

    internal Material ToMaterial()
    {
        var material = new Material(Material.CornerGradient);
        material.SetColour("_TopLeftColor", Parse(upperLeft));
        material.SetColour("_TopRightColor", Parse(upperRight));
        material.SetColour("_BottomRightColor", Parse(lowerRight));
        material.SetColour("_BottomLeftColor", Parse(lowerLeft));
        return material;
    }

    internal static Tint Parse(string colour) => Tint.TryParse(colour, out var tint) ? tint : Tint.White;
}
