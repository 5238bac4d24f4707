using System.IO.Compression;
using Stage.Storage;

namespace Game.Core;

/// <summary>Packs and unpacks zip archives.</summary>
public static class Zipit
{
    /// <summary>The content of the archive's first entry. Data that is no archive throws an <see cref="InvalidDataException"/>.</summary>
    public static byte[] UnZip(byte[] data)
    {
        using var archive = new ZipArchive(new MemoryStream(data, writable: false));
        return archive.Entries.Count == 0 ? [] : Read(archive.Entries[0]);
    }

    /// <summary>Unpacks every file below the folder. An archive with a name that leads out of it is refused as a whole.</summary>
    public static bool ExtractZipFileAndSave(byte[] data, string outFolder)
    {
        try
        {
            using var archive = new ZipArchive(new MemoryStream(data, writable: false));
            var files = archive.Entries.Where(entry => !entry.FullName.EndsWith('/')).ToList();
            if (files.Find(file => !SafePath.TryJoin(outFolder, file.FullName, out _)) is { } outsider)
                throw new InvalidDataException($"\"{outsider.FullName}\" leads out of the folder");

            foreach (var file in files)
            {
                SafePath.TryJoin(outFolder, file.FullName, out var path);
                SafeFile.Write(path, Read(file));
            }

            return true;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            LogV2.LogError(e.Message);
            return false;
        }
    }

    /// <summary>Packs a folder with all below it.</summary>
    public static void CreateSample(string outPathname, string folderName)
    {
        File.Delete(outPathname);
        ZipFile.CreateFromDirectory(folderName, outPathname, CompressionLevel.Fastest, includeBaseDirectory: false);
    }

    /// <summary>Packs one file.</summary>
    public static void Zip(string SrcFile, string DstFile)
    {
        File.Delete(DstFile);
        using var archive = ZipFile.Open(DstFile, ZipArchiveMode.Create);
        archive.CreateEntryFromFile(SrcFile, Path.GetFileName(SrcFile));
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        using var content = entry.Open();
        using var bytes = new MemoryStream();
        content.CopyTo(bytes);
        return bytes.ToArray();
    }
}
