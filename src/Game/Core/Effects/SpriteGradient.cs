using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Core;

/// <summary>Colours a sprite from bottom to top, with colours that a template names.</summary>
public sealed partial class SpriteGradient : Component
{
    public const string DEFAULT = "default";
    private const string TOP_COLOR = "_TopColor";
    private const string BOT_COLOR = "_BottomColor";

    // One for the component's life: a tile changes its look in the middle of a song.
    private readonly Material material = new(Material.SpriteGradient);
    private SpriteRenderer? sprite;

    /// <summary>Shows the named colours as soon as it starts.</summary>
    public bool autoRefreshDefault;

    public Tint top = Tint.White;
    public Tint bottom = Tint.White;
    public string materialName = DEFAULT;
    public List<ColorInfo> colorInfos = [];

    /// <summary>Sets both colours; they show with the next refresh.</summary>
    public void SetColor(Tint topColor, Tint bottomColor) => (top, bottom) = (topColor, bottomColor);

    public ColorInfo? GeInfoColorByName(string name)
    {
        foreach (var info in colorInfos)
        {
            if (info.name == name)
                return info;
        }

        return null;
    }

    /// <summary>Shows the colours of that name, or those set when there are none. The sprite's own opacity holds for both.</summary>
    public void Refresh(string name)
    {
        sprite ??= Node.Get<SpriteRenderer>();
        if (sprite is null)
            return;

        materialName = name;
        if (GeInfoColorByName(name)?.colors is { } colors)
        {
            if (colors.Count > 0)
                bottom = colors[0];
            if (colors.Count > 1)
                top = colors[1];
        }

        top = top.WithAlpha(sprite.Alpha);
        bottom = bottom.WithAlpha(sprite.Alpha);
        material.SetColour(TOP_COLOR, top);
        material.SetColour(BOT_COLOR, bottom);
        sprite.Material = material;
    }

    protected override void Started()
    {
        if (autoRefreshDefault)
            Refresh(materialName);
    }
}
