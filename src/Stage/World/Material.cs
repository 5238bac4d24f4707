using Stage.Drawing;

namespace Stage.World;

/// <summary>
/// A way to colour sprites beyond a plain tint, with properties set by name. Renderers may share one; what is set on it
/// then shows on all of them.
/// </summary>
public sealed partial class Material
{
    /// <summary>Two colours blended from bottom to top: "_TopColor" and "_BottomColor".</summary>
    public const string SpriteGradient = "Custom/SpriteGradient";

    /// <summary>Dims a sprite from the bottom up to "_Percentage" (0 to 1) of its height to the opacity "_Alpha".</summary>
    public const string AlphaGradient = "Custom/AlphaGradient";

    /// <summary>Shows a sprite from the bottom up to "_Fill" (0 to 1) of its height.</summary>
    public const string SpriteFill = "Custom/SpriteFill";

    /// <summary>Shows "_Arc1" degrees (0 to 360) of a sprite, clockwise from the top.</summary>
    public const string SpriteArc = "Custom/SpriteArc";

    /// <summary>A colour for each corner: "_TopLeftColor", "_TopRightColor", "_BottomLeftColor", "_BottomRightColor".</summary>
    public const string CornerGradient = "Custom/CornerGradient";

    private static readonly Dictionary<string, string[]> propertiesOf = new()
    {
        [SpriteGradient] = ["_TopColor", "_BottomColor"],
        [AlphaGradient] = ["_Alpha", "_Percentage"],
        [SpriteFill] = ["_Fill"],
        [SpriteArc] = ["_Arc1"],
        [CornerGradient] = ["_BottomLeftColor", "_TopLeftColor", "_TopRightColor", "_BottomRightColor"],
    };

    private readonly string[] properties;
    private readonly Tint[] values;

    public Material(string shader)
    {
        if (!propertiesOf.TryGetValue(shader, out properties!))
            throw new ArgumentException($"There is no shader \"{shader}\", only {string.Join(", ", propertiesOf.Keys)}.");
        Shader = shader;
        values = new Tint[properties.Length];
        values.AsSpan().Fill(Tint.White);
        if (shader == AlphaGradient) values[1] = default;
        if (shader == SpriteArc) values[0] = default;
    }

    public string Shader { get; }

    public bool Has(string property) => Array.IndexOf(properties, property) >= 0;

    public void SetFloat(string property, float value) => values[IndexOf(property)] = new Tint(value, value, value, value);

    public void SetInt(string property, int value) => SetFloat(property, value);

    public Tint GetColour(string property) => values[IndexOf(property)];

    public void SetColour(string property, Tint value) => values[IndexOf(property)] = value;

    private int IndexOf(string property)
    {
        var index = Array.IndexOf(properties, property);
        return index >= 0 ? index : throw new ArgumentException($"{Shader} has no \"{property}\", only {string.Join(", ", properties)}.");
    }
}
