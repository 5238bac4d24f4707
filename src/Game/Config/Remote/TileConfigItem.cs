using Stage.Drawing;

namespace Game.Config;

/// <summary>One named colour scheme of tiles, its colours written as in a web page.</summary>
public class TileConfigItem
{
    public string type = "slider";
    /// <summary>The lowest first.</summary>
    public List<string> colors = [];
    public bool repeat;
    public string? holdColor;

    private readonly List<Tint> _colors = [];
    private Tint _holdColor = Tint.White;
    private bool inited;

    /// <summary>Those of the colours that can be read.</summary>
    public List<Tint> Colors
    {
        get
        {
            Init();
            return _colors;
        }
    }

    public Tint HoldColor
    {
        get
        {
            Init();
            return _holdColor;
        }
    }

    /// <summary>Reads the texts, once for the whole run.</summary>
    public void Init()
    {
        if (inited) return;
        inited = true;
        foreach (var text in colors ?? [])
            if (Tint.TryParse(text, out var colour)) _colors.Add(colour);
        if (Tint.TryParse(holdColor, out var hold)) _holdColor = hold;
    }
}
