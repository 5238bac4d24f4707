/*
 * Checks which relative paths are accepted as lying below a folder; the test never creates that
 * folder, so the paths alone decide.
 */
using Stage.Storage;

namespace Stage.Tests.Storage;

public class SafePathTests
{
    [Theory]
    [InlineData("song.mid", true)]
    [InlineData("a/b/../song.mid", true)]
    [InlineData("/etc/passwd", true)] // lands at folder/etc/passwd
    [InlineData("../x", false)]
    [InlineData("a/../../x", false)]
    [InlineData("..\\x", false)]
    [InlineData("../folder-next-door/x", false)]
    [InlineData(".", false)]
    public void Only_paths_below_the_folder_pass(string relative, bool inside)
    {
        var folder = Path.Combine(Path.GetTempPath(), "folder");

        SafePath.TryJoin(folder, relative, out var path).ShouldBe(inside);
        // The separator matters: "folder-next-door" also starts with "folder".
        if (inside)
            path.ShouldStartWith(folder + Path.DirectorySeparatorChar);
    }
}
