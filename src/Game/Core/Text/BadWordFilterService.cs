using System.Text.RegularExpressions;
using Stage.Storage;

namespace Game.Core;

/// <summary>Finds words that have no place in names and in the chat. The list is assets/texts/bad_words.txt, one a line.</summary>
public static partial class BadWordFilterService
{
    private static readonly Lazy<HashSet<string>> badWords = new(() => new HashSet<string>(
        (Resources.Text("texts/bad_words") ?? "").GetLines().Select(line => line.Trim()).Where(line => line.Length > 0 && line[0] != '#'),
        StringComparer.OrdinalIgnoreCase));

    /// <summary>Every bad word of the text, as it stands there. Only whole words count: an innocent one may contain a bad one.</summary>
    public static List<string> GetBadWords(string text) =>
        [.. Word().Matches(text).Select(word => word.Value).Where(badWords.Value.Contains).Distinct()];

    public static bool IsContainsBadWords(string text) => GetBadWords(text).Count > 0;

    /// <summary>Puts stars over each of the words, where it stands alone.</summary>
    public static string CensorBadWords(string text, IEnumerable<string> words)
    {
        var censored = words.ToHashSet(StringComparer.Ordinal);
        return Word().Replace(text, word => censored.Contains(word.Value) ? new string('*', word.Length) : word.Value);
    }

    [GeneratedRegex(@"[\p{L}\p{M}\p{Nd}]+")]
    private static partial Regex Word();
}
