using System.Text;
using System.Text.RegularExpressions;
using Game.App;
using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>The drawings and descriptions in a bundle of looks. A bundle holds data only.</summary>
internal sealed partial class LookArt(string bundle, AssetBundle files)
{
    /// <exception cref="InvalidDataException">The bundle has no such description.</exception>
    public T Read<T>(string file) where T : class =>
        Text(file) is { } text && JsonMapper.Read<T>(text) is { } data ? data : throw new InvalidDataException($"{bundle} has no {file}");

    /// <summary>The bundle's own drawing, or with a folder in its name one of the game's.</summary>
    /// <param name="variant">Tells apart the same drawing in other colours.</param>
    /// <param name="colours">Take the places that the drawing names, such as $sky.</param>
    public Sprite Sprite(string art, string variant = "", IReadOnlyDictionary<string, string>? colours = null)
    {
        if (art.Contains('/')) return Art.Sprite(art);
        var name = $"{bundle}/{art}{variant}";
        if (Art.Has(name)) return Art.Sprite(name);
        Art.Define(name, Coloured(art, colours));
        return Art.Sprite(name);
    }

    /// <summary>A drawing as pixels that the caller owns.</summary>
    public Picture Draw(string art, IReadOnlyDictionary<string, string> colours, float width, float height) =>
        Art.Rasterise(Coloured(art, colours), Math.Max(1, (int)(width * Art.Density)), Math.Max(1, (int)(height * Art.Density)));

    public bool Has(string art) => art.Contains('/') ? Art.Has(art) : files.Names.Contains(art + ".svg", StringComparer.OrdinalIgnoreCase);

    private string Coloured(string art, IReadOnlyDictionary<string, string>? colours) =>
        Place().Replace(Text(art + ".svg") ?? throw new InvalidDataException($"{bundle} has no drawing {art}"),
            place => colours?.GetValueOrDefault(place.Groups[1].Value) ?? "#FFFFFF");

    private string? Text(string file) => files.Names.Contains(file, StringComparer.OrdinalIgnoreCase) ? Encoding.UTF8.GetString(files.Read(file)) : null;

    [GeneratedRegex(@"\$(\w+)")]
    private static partial Regex Place();
}
