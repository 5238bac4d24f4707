using Stage.Drawing;

namespace Stage.Hosting;

/// <summary>Reference pictures of tests, in tests/shots. Run the tests with UPDATE_SHOTS=1 to take them anew, then look at them.</summary>
public static class Shots
{
    /// <summary>What a careful eye would not notice.</summary>
    public const float Tolerance = 3;

    /// <summary>Throws when the picture is not the one on record. The new one then lies in out/shots, to be looked at.</summary>
    public static void Check(string name, Picture picture)
    {
        var root = FindRoot();
        var known = Path.Combine(root, "tests", "shots", name + ".png");
        if (Environment.GetEnvironmentVariable("UPDATE_SHOTS") == "1")
        {
            Directory.CreateDirectory(Path.GetDirectoryName(known)!);
            File.WriteAllBytes(known, picture.EncodePng());
            return;
        }

        if (!File.Exists(known)) throw new FileNotFoundException($"There is no reference picture \"{name}\". Take it with UPDATE_SHOTS=1.", known);
        using var reference = Picture.Decode(File.ReadAllBytes(known));
        var difference = PictureDifference.Between(reference, picture);
        if (difference.Worst <= Tolerance) return;
        var seen = Path.Combine(root, "out", "shots", name + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(seen)!);
        File.WriteAllBytes(seen, picture.EncodePng());
        throw new InvalidOperationException(
            $"\"{name}\" differs by {difference.Worst:0.0} (at most {Tolerance}) at ({difference.X}, {difference.Y}). Compare {known} with {seen}.");
    }

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (folder.EnumerateFiles("*.slnx").Any()) return folder.FullName;
        throw new DirectoryNotFoundException($"No solution above {AppContext.BaseDirectory}.");
    }
}
