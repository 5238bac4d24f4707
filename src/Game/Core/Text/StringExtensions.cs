using System.Text.RegularExpressions;

namespace Game.Core;

/// <summary>Cutting texts up and taking accents off.</summary>
public static partial class StringExtensions
{
    private const string plainLetters = "aAeEoOuUiIdDyY";
    private static readonly string[] accentedLetters =
    [
        "áàạảãâấầậẩẫăắằặẳẵ", "ÁÀẠẢÃÂẤẦẬẨẪĂẮẰẶẲẴ", "éèẹẻẽêếềệểễ", "ÉÈẸẺẼÊẾỀỆỂỄ",
        "óòọỏõôốồộổỗơớờợởỡ", "ÓÒỌỎÕÔỐỒỘỔỖƠỚỜỢỞỠ", "úùụủũưứừựửữ", "ÚÙỤỦŨƯỨỪỰỬỮ",
        "íìịỉĩ", "ÍÌỊỈĨ", "đ", "Đ", "ýỳỵỷỹ", "ÝỲỴỶỸ",
    ];

    private static readonly Dictionary<char, char> plainByAccented = accentedLetters
        .SelectMany((letters, group) => letters.Select(letter => (letter, plain: plainLetters[group])))
        .ToDictionary(pair => pair.letter, pair => pair.plain);

    /// <summary>The text without Vietnamese accents.</summary>
    public static string Sanitize(this string text) =>
        string.Create(text.Length, text, static (plain, accented) =>
        {
            for (var i = 0; i < plain.Length; i++)
                plain[i] = plainByAccented.GetValueOrDefault(accented[i], accented[i]);
        });

    public static string StripWhiteSpace(this string text) => text.Replace(" ", "", StringComparison.Ordinal);

    public static IEnumerable<string> GetLines(this string str, bool removeEmptyLines = false) =>
        LineBreak().Split(str).Where(line => !removeEmptyLines || line.Length > 0);

    /// <summary>The pieces between the separators. Empty ones count only when asked for, and never at the end.</summary>
    public static IEnumerable<string> SplitSingleChar(this string s, char c, bool showEmpty = false)
    {
        var start = 0;
        for (var end = s.IndexOf(c); end >= 0; end = s.IndexOf(c, start))
        {
            if (end > start || showEmpty)
                yield return s[start..end];

            start = end + 1;
        }

        if (start < s.Length || start == 0)
            yield return s[start..];
    }

    [GeneratedRegex("\r\n|\r|\n")]
    private static partial Regex LineBreak();
}
