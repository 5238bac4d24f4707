using System.Text.RegularExpressions;
using Stage;

namespace Game.DevTools;

/// <summary>Lines of the log for views with colours of their own.</summary>
internal static partial class LogText
{
    /// <summary>Without the marks of its tag, which are made for a white ground.</summary>
    public static string PlainText(this in LogLine line) => Marks().Replace(line.Text, "");

    [GeneratedRegex("</?(?:b|color)[^>]*>")]
    private static partial Regex Marks();
}
