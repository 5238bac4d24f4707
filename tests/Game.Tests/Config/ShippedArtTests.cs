using System.Text.RegularExpressions;
using Stage.Drawing;

namespace Game.Tests.Config;

public partial class ShippedArtTests
{
    [Fact]
    public void Every_picture_that_a_table_names_is_there()
    {
        var tables = Path.Combine(Art.Folder, "..", "tables");
        var named = Directory.EnumerateFiles(tables).SelectMany(file => PictureName().Matches(File.ReadAllText(file)))
            .Select(match => match.Value).Distinct().ToArray();

        named.Length.ShouldBeGreaterThan(50);
        named.Where(name => !Art.Has(name)).ShouldBeEmpty();
    }

    [Fact]
    public void Every_drawing_can_be_drawn()
    {
        var empty = Directory.EnumerateFiles(Art.Folder, "*.svg", SearchOption.AllDirectories).AsParallel().Where(file =>
        {
            if (file.EndsWith("blank.svg", StringComparison.Ordinal)) return false;
            using var picture = Art.Rasterise(File.ReadAllText(file), 24, 24);
            return picture.ReadPixels().All(channel => channel == 0);
        });

        empty.ShouldBeEmpty();
    }

    [GeneratedRegex(@"\b(albums|artists|avatars|cosmetics|covers|genres)/[a-z0-9-]+")]
    private static partial Regex PictureName();
}
