/*
 * Cuts a typed line into tokens, for running it and for hiding its secrets. SplitParams calls
 * ParseCommandParameter until nothing is left, and each call shortens the rest it is given. A
 * token is a string, an object[] for a group or a ConsoleCommandWrapper, whose inner line stays
 * text until someone splits it in turn.
 */
namespace Game.DevTools;

// A line consists of words, texts in quotes, groups in parentheses, and lines in brackets.
public static partial class ConsoleCommands
{
    private static List<object> SplitParams(string paramString)
    {
        var tokens = new List<object>();
        for (var rest = paramString.Trim(); rest.Length > 0;) tokens.Add(ParseCommandParameter(ref rest));
        return tokens;
    }

    /// <summary>Takes one token off the front. What is opened and never closed is part of a word.</summary>
    private static object ParseCommandParameter(ref string parms)
    {
        parms = parms.Trim();
        var text = parms;
        if (text[0] == '"' && EndOfQuote(text) is > 0 and var quote)
        {
            parms = text[(quote + 1)..].Trim();
            return text[1..quote].Replace("\\\"", "\"");
        }
        if (text[0] is '[' or '{' && EndOfNested(text) is > 0 and var bracket)
        {
            parms = text[(bracket + 1)..].Trim();
            return new ConsoleCommandWrapper(text[1..bracket].Trim());
        }
        if (text[0] == '(' && text.IndexOf(')') is > 0 and var closed)
        {
            parms = text[(closed + 1)..].Trim();
            return SplitParams(text[1..closed]).ToArray();
        }
        // Only a blank ends a word, so quotes and brackets further in are plain letters: "x[1]" is
        // one word.
        var space = text.IndexOf(' ');
        parms = space < 0 ? "" : text[space..].Trim();
        return space < 0 ? text : text[..space];
    }

    private static int EndOfQuote(string text)
    {
        for (var i = 1; i < text.Length; i++)
            if (text[i] == '"' && text[i - 1] != '\\') return i;
        return -1;
    }

    /// <summary>
    /// Counts only the kind of bracket it starts with: in "[a [b] c] d" the depth goes 1, 2, 1, 0
    /// and the end is at 8.
    /// </summary>
    private static int EndOfNested(string text)
    {
        var (open, close, depth) = (text[0], text[0] == '[' ? ']' : '}', 0);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == open) depth++;
            else if (text[i] == close && --depth == 0) return i;
        }
        return -1;
    }
}
