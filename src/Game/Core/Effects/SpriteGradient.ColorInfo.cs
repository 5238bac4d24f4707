using Stage.Drawing;

namespace Game.Core;

public sealed partial class SpriteGradient
{
    /// <summary>A named pair of colours, the bottom one first, and the colour of the layer that shows while a tile is held.</summary>
    public sealed class ColorInfo
    {
        public string name = "";
        public List<Tint> colors = [];
        public Tint holdColor = Tint.White;
    }
}
