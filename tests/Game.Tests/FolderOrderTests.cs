using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>Folders of the game know only those before them. FolderOrder.txt lists the files that still break this; it only gets shorter.</summary>
public sealed partial class FolderOrderTests
{
    private static readonly string[] order =
    [
        // The ground: tables, what talks to the outside, where songs come from, the player.
        "Core", "Config", "Services", "Content", "Profile",
        // A song, without a screen.
        "Charts", "Gameplay/Engine",
        // What every screen is made with.
        "Analytics", "Music", "App", "Kit",
        // The screens and features.
        "Gameplay/Scene", "Ads", "Ui", "Playlists", "Results", "Cosmetics", "LiveOps", "Social", "Gameplay/TapDriven", "Online", "Onboarding", "Protocol", "DevTools",
    ];

    [Fact]
    public void Folders_know_only_those_before_them()
    {
        var tests = Path.GetDirectoryName(ThisFile())!;
        var game = Path.GetFullPath(Path.Combine(tests, "../../src/Game"));
        var known = File.ReadAllLines(Path.Combine(tests, "FolderOrder.txt")).ToHashSet();
        var breaking = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(game, file).Replace('\\', '/');
            // The start brings everything up, and so knows everything.
            if (name.StartsWith("App/Startup/") || Place(name) is not (>= 0 and var own)) continue;
            var later = Using().Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value.Replace('.', '/'))
                .Where(used => Place(used + "/") > own).ToList();
            if (later.Count > 0) breaking[name] = string.Join(", ", later);
        }
        breaking.Where(file => !known.Contains(file.Key)).Select(static file => $"{file.Key} knows {file.Value}")
            .ShouldBeEmpty("let the later folder subscribe to an event instead");
        known.Except(breaking.Keys).ShouldBeEmpty("these keep the order now: take them off FolderOrder.txt");
    }

    /// <returns>Below 0 for what stands outside the folders.</returns>
    private static int Place(string path) => Array.FindIndex(order, folder => path.StartsWith(folder + "/", StringComparison.Ordinal));

    private static string ThisFile([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"^using (?:static )?Game\.([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Using();
}
