using System.Text.RegularExpressions;

namespace Game.Services;

/// <summary>Writes the words of a name in other ways. Each capital letter begins a word.</summary>
public static partial class VornixEventUtils
{
    public static string[] ToTokens(string text) => Capital().Replace(text, " $0").Split(['-', '_', ' '], StringSplitOptions.RemoveEmptyEntries);

    public static string ToSnakeCase(string text) => string.Join('_', ToTokens(text)).ToLowerInvariant();

    public static string ToKebabCase(string text) => string.Join('-', ToTokens(text)).ToLowerInvariant();

    public static string ToPascalCase(string text) =>
        string.Concat(ToTokens(text).Select(static word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant()));

    public static string ToCamelCase(string text) => ToPascalCase(text) is { Length: > 0 } name ? char.ToLowerInvariant(name[0]) + name[1..] : "";

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();
}
