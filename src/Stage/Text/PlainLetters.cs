using System.Text;

namespace Stage.Text;

/// <summary>Texts as people type them when they search: small letters without accents, words apart by one blank, no other marks.</summary>
/// <remarks>The program runs without the system's cultures, which also leaves it without their table of accents.</remarks>
public static class PlainLetters
{
    private static readonly Dictionary<char, string> plain = Table(
        ("a", "àáâãäåāăąǎạảấầẩẫậắằẳẵặ"), ("c", "çćĉċč"), ("d", "ďđð"), ("e", "èéêëēĕėęěẹẻẽếềểễệ"), ("g", "ĝğġģ"), ("h", "ĥħ"),
        ("i", "ìíîïĩīĭįıǐịỉ"), ("j", "ĵ"), ("k", "ķ"), ("l", "ĺļľŀł"), ("n", "ñńņňŉ"), ("o", "òóôõöøōŏőǒọỏốồổỗộơớờởỡợ"), ("r", "ŕŗř"),
        ("s", "śŝşšș"), ("t", "ţťŧț"), ("u", "ùúûüũūŭůűųǔụủưứừửữự"), ("w", "ŵ"), ("y", "ýÿŷỳỵỷỹ"), ("z", "źżž"),
        ("ss", "ß"), ("ae", "æ"), ("oe", "œ"), ("th", "þ"), ("", "'’‘ʼ`´"));

    public static string Of(string text)
    {
        var result = new StringBuilder(text.Length);
        foreach (var letter in text)
        {
            var small = char.ToLowerInvariant(letter);
            if (plain.TryGetValue(small, out var letters)) result.Append(letters);
            else if (char.IsLetterOrDigit(small) || char.IsSurrogate(small)) result.Append(small);
            else if (result.Length > 0 && result[^1] != ' ') result.Append(' ');
        }
        return result.ToString().TrimEnd();
    }

    private static Dictionary<char, string> Table(params (string Plain, string Marked)[] rows) =>
        rows.SelectMany(static row => row.Marked.Select(letter => (letter, row.Plain))).ToDictionary();
}
