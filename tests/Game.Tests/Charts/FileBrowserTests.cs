/*
 * Checks which files the music browser offers, both by a scan of everything and folder by folder.
 * The constructor lays out a home folder in which nearly every entry stands for one rule of size,
 * ending or folder name. The files have a length but no sound in them, so the choice is made
 * without reading the music. Scan and listing go on over several frames, and the tests run the
 * stage until they are done.
 */
using Game.Charts.OwnMusic;

namespace Game.Tests.Charts;

public sealed class FileBrowserTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly string home = Directory.CreateTempSubdirectory("home-").FullName;

    public FileBrowserTests()
    {
        // The least size, 1 MiB, is included, as small.mp3 with one byte less shows. For mp3 the
        // upper limit of 26,214,400 bytes is excluded, and the ending may be in capitals.
        Write("Music/first.mp3", 1 << 20);
        Write("Music/deep/er/SECOND.MP3", 26_214_399);
        Write("Music/small.mp3", (1 << 20) - 1);
        Write("Music/large.mp3", 26_214_400);
        Write("Music/song.flac", 1 << 20);
        // A folder named like an app package is passed over, while names with dots such as R.E.M.
        // and B.B. King are not.
        Write("com.example.app/third.mp3", 1 << 20);
        Write("Music/R.E.M./band.mp3", 1 << 20);
        Write("Music/B.B. King/blues.mp3", 1 << 20);
        Write(".hidden/fourth.mp3", 1 << 20);
        Write("last.mp3", 1 << 20);
        // The upper limit does not hold for wav: of two files of 50 MiB, the wav is offered and
        // the ogg is not.
        Write("Sounds/studio.wav", 50 << 20);
        Write("Sounds/studio.ogg", 50 << 20);
        Write("Sounds/live.ogg", 1 << 20);
        // A link back to the top would make a scan that follows it go round and find songs twice.
        Directory.CreateSymbolicLink(Path.Combine(home, "Music", "round"), home);
        FileBrowser.SetRoots(("Home", home), ("Gone", home + "-gone"));
    }

    public void Dispose()
    {
        stage.Dispose();
        FileBrowser.Init();
        Directory.Delete(home, recursive: true);
    }

    private void Write(string name, int size)
    {
        var path = Path.Combine(home, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.SetLength(size);
    }

    private static IEnumerable<string> Offered => FileBrowser.ListFileData.Select(entry => entry.name);

    [Fact]
    public void A_scan_finds_every_song_once_and_can_be_started_again()
    {
        for (var scan = 0; scan < 2; scan++)
        {
            var done = false;
            void Done() => done = true;
            FileBrowser.StartSearch(Done);
            stage.Until(() => done).ShouldBeTrue();

            FileBrowser.Api.IsSearching.ShouldBeFalse();
            Offered.ShouldBe(["first.mp3", "SECOND.MP3", "band.mp3", "blues.mp3", "last.mp3", "studio.wav", "live.ogg"], ignoreOrder: true);
            // The callback stays subscribed after the search, so it is taken off before the second
            // round adds its own.
            FileBrowser.OnSearchDone -= Done;
        }
    }

    [Fact]
    public void Folders_are_listed_one_at_a_time_and_lead_back_to_the_roots()
    {
        FileBrowser.GoToRoot();
        Offered.ShouldBe(["Home"]);
        FileBrowser.IsRoot.ShouldBeTrue();

        FileBrowser.CurrentPath = home + "/";
        // Set while the first folder is still being listed, this request is dropped: the path
        // stays at home, without the slash at its end.
        FileBrowser.CurrentPath = Path.Combine(home, "Music");
        stage.Frames(20);
        FileBrowser.CurrentPath.ShouldBe(home);
        // The hidden folder is listed here although a scan does not enter it; the package folder
        // is left out in both.
        Offered.ShouldBe(["Music", "Sounds", ".hidden", "last.mp3"], ignoreOrder: true);

        FileBrowser.CurrentPath = Path.Combine(home, "Music");
        stage.Frames(20);
        Offered.ShouldBe(["first.mp3", "deep", "R.E.M.", "B.B. King"], ignoreOrder: true);

        FileBrowser.OnUpButtonPressed();
        stage.Frames(20);
        FileBrowser.CurrentPath.ShouldBe(home);
        FileBrowser.OnUpButtonPressed();
        // The roots are there at once, without waiting for frames.
        Offered.ShouldBe(["Home"]);
    }
}
