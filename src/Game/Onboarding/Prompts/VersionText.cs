namespace Game.Onboarding;

/// <summary>Versions of the game as texts of three numbers, such as "1.10.2".</summary>
internal static class VersionText
{
    /// <summary>A number that rises with the version; 0 for a text that is none.</summary>
    public static long Number(string? version)
    {
        if (version?.Split('.') is not { Length: >= 3 } parts) return 0;
        return Part(0) * 1_000_000L + Part(1) * 1_000L + Part(2);

        int Part(int i) => int.TryParse(parts[i], out var number) ? number : 0;
    }

    public static bool IsBelow(this string version, string? other) => Number(version) < Number(other);
}
