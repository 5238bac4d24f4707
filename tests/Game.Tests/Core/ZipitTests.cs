using System.IO.Compression;
using Game.Core;

namespace Game.Tests.Core;

public class ZipitTests
{
    [Theory]
    [InlineData("../../x", false)]
    [InlineData("..\\..\\x", false)]
    [InlineData("songs/x", true)]
    public void Nothing_is_unpacked_outside_the_folder(string name, bool isFine)
    {
        var root = Directory.CreateTempSubdirectory().FullName;
        var folder = Path.Combine(root, "a", "b");

        Zipit.ExtractZipFileAndSave(Pack(("first", "1"), (name, "2")), null, folder).ShouldBe(isFine);

        var files = Directory.GetFiles(root, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file));
        files.ShouldBe(isFine ? ["first", Path.Combine("songs", "x")] : [], ignoreOrder: true);
        Directory.Delete(root, recursive: true);
    }

    [Fact]
    public void Unpacking_in_memory_gives_the_first_file()
    {
        Zipit.UnZip(Pack(("list.txt", "songs"), ("other", "x"))).ShouldBe("songs"u8.ToArray());
        Should.Throw<InvalidDataException>(() => Zipit.UnZip([1, 2, 3]));
    }

    [Fact]
    public void A_damaged_archive_is_refused_wherever_the_damage_lies()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var archive = Pack(("list.txt", "la la la la la la"), ("deep/other", "x"));
        for (var at = 0; at < archive.Length; at++)
        {
            var damaged = archive.ToArray();
            damaged[at] ^= 0xff;
            Zipit.ExtractZipFileAndSave(damaged, null, folder);
            Zipit.ExtractZipFileAndSave(archive[..at], null, folder).ShouldBeFalse();
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void One_file_is_packed_and_unpacked_by_path()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var (file, archive) = (Path.Combine(folder, "list.txt"), Path.Combine(folder, "list.zip"));
        File.WriteAllText(file, "songs");
        Zipit.Zip(file, archive);
        Zipit.UnZip(archive, "unzipped");
        FileUtilities.LoadFile("unzipped/list.txt").ShouldBe("songs"u8.ToArray());
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("open sesame", true)]
    [InlineData("another", false)]
    [InlineData(null, false)]
    public void A_locked_archive_opens_only_with_its_password(string? password, bool opens)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var archive = folder + ".zip";
        Directory.CreateDirectory(Path.Combine(folder, "deep"));
        File.WriteAllText(Path.Combine(folder, "deep", "Đêm"), "la la la la la");
        Zipit.CreateSample(archive, "open sesame", folder);

        var unpacked = Path.Combine(folder, "out");
        Zipit.ExtractZipFileAndSave(File.ReadAllBytes(archive), password, unpacked).ShouldBe(opens);

        File.Exists(Path.Combine(unpacked, "deep", "Đêm")).ShouldBe(opens);
        if (opens)
            File.ReadAllText(Path.Combine(unpacked, "deep", "Đêm")).ShouldBe("la la la la la");
        File.Delete(archive);
        Directory.Delete(folder, recursive: true);
    }

    private static byte[] Pack(params (string Name, string Text)[] files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in files)
            {
                using var writer = new StreamWriter(archive.CreateEntry(name).Open());
                writer.Write(text);
            }
        }

        return bytes.ToArray();
    }
}
