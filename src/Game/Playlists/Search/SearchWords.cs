using System.Text.RegularExpressions;
using Stage.Text;

namespace Game.Playlists;

/// <summary>How a typed text becomes look-ups in an index of words, the same for every search of the game.</summary>
/// <remarks>Accents, capitals and apostrophes make no difference. The first word has to begin a word, the others may lie anywhere.</remarks>
public static partial class SearchWords
{
    /// <summary>Stands before each word in the index, so that a look-up can ask for beginnings.</summary>
    private const char WordStart = '_';

    /// <summary>The keys under which a text is found.</summary>
    public static IEnumerable<string> KeysOf(string text) => Words(text).Select(static word => WordStart + word);

    /// <summary>What fits the typed text, the best first; nothing when it holds no word.</summary>
    public static List<T> Find<T>(this SuffixIndex<T> index, string typed) where T : class
    {
        var words = Words(SuggestByWord(typed.Replace(WordStart, ' ')));
        if (words.Length == 0) return [];
        var found = index.Retrieve(WordStart + words[0]);
        foreach (var word in words)
        {
            var also = index.Retrieve(word).ToHashSet(ReferenceEqualityComparer.Instance);
            found.RemoveAll(value => !also.Contains(value));
        }
        return found;
    }

    /// <summary>"don t" and "don-t" mean "don't", which is found as "dont".</summary>
    public static string SuggestByWord(string text) => ShortForm().Replace(text.ToLowerInvariant(), "$1$2");

    private static string[] Words(string text) => PlainLetters.Of(text).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    [GeneratedRegex(@"\b(?:(?<1>can|couldn|don)[ -](?<2>t)|(?<1>you)[ -](?<2>re)|(?<1>let|what|that|it)[ -](?<2>s)|(?<1>i)[ -](?<2>m))\b")]
    private static partial Regex ShortForm();
}
