using System.Text.RegularExpressions;

namespace Game.Core;

/// <summary>Reads the query of an address.</summary>
public static partial class UriExtensions
{
    /// <summary>The parameters by name. A name that comes twice is an error.</summary>
    public static Dictionary<string, string> ParseQueryString(this Uri uri) =>
        Parameter().Matches(uri.IsAbsoluteUri && !uri.IsFile ? uri.PathAndQuery : uri.OriginalString).ToDictionary(match => match.Groups[1].Value, match => match.Groups[2].Value);

    [GeneratedRegex(@"[?&](\w[\w.]*)=([^?&]+)")]
    private static partial Regex Parameter();
}
