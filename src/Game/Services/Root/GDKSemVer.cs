using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Services;

/// <summary>A version of two to four numbers, to be compared. A text that is none gives one below all others.</summary>
public readonly partial record struct GDKSemVer(int major, int minor, int patch, int extra = -1) : IComparable<GDKSemVer>
{
    public static readonly GDKSemVer ZERO = new(0, 0, 0);

    public bool isValid => this != ZERO;

    public static GDKSemVer ParseVersionString(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return ZERO;
        var match = Pattern().Match(text.Trim());
        if (!match.Success)
        {
            GDKDebug.LogWarning("[GDKSemVer] Invalid version string: [" + text.Trim() + "]");
            return ZERO;
        }
        return new GDKSemVer(Number(1, 0), Number(2, 0), Number(3, 0), Number(4, -1));

        int Number(int group, int missing) => int.TryParse(match.Groups[group].Value, CultureInfo.InvariantCulture, out var number) ? number : missing;
    }

    public static bool operator <(GDKSemVer a, GDKSemVer b) => a.CompareTo(b) < 0;

    public static bool operator >(GDKSemVer a, GDKSemVer b) => a.CompareTo(b) > 0;

    public static bool operator <=(GDKSemVer a, GDKSemVer b) => a.CompareTo(b) <= 0;

    public static bool operator >=(GDKSemVer a, GDKSemVer b) => a.CompareTo(b) >= 0;

    public int CompareTo(GDKSemVer other) => (major, minor, patch, extra).CompareTo((other.major, other.minor, other.patch, other.extra));

    public override string ToString() => !isValid ? "-" : extra < 0 ? $"{major}.{minor}.{patch}" : $"{major}.{minor}.{patch}.{extra}";

    [GeneratedRegex(@"^(\d+)\.(\d+)(?:\.(\d+))?(?:\.(\d+))?$")]
    private static partial Regex Pattern();
}
