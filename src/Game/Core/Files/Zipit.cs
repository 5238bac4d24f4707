using System.IO.Compression;
using SharpCompress.Readers;
using Stage.Storage;
using PackedFiles = SharpCompress.Archives.Zip.ZipArchive;

namespace Game.Core;

/// <summary>Packs and unpacks zip archives.</summary>
public static class Zipit
{
    /// <summary>The content of the archive's first entry. Data that is no archive throws an <see cref="InvalidDataException"/>.</summary>
    public static byte[] UnZip(byte[] data)
    {
        using var archive = new ZipArchive(new MemoryStream(data, writable: false));
        if (archive.Entries.Count == 0)
            return [];

        using var content = archive.Entries[0].Open();
        return Read(content);
    }

    /// <summary>Writes the first entry of a zip file into a folder of the writable one.</summary>
    public static void UnZip(string SrcFile, string DstFile)
    {
        using var archive = ZipFile.OpenRead(SrcFile);
        var first = archive.Entries[0];
        using var content = first.Open();
        LogV2.Log(FileUtilities.SaveFile(Read(content), $"{DstFile}/{first.Name}"));
    }

    /// <summary>Unpacks every file below the folder. An archive with a name that leads out of it is refused as a whole.</summary>
    public static bool ExtractZipFileAndSave(byte[] data, string? password, string outFolder)
    {
        try
        {
            using var archive = PackedFiles.OpenArchive(new MemoryStream(data, writable: false), new ReaderOptions { Password = string.IsNullOrEmpty(password) ? null : password });
            var files = archive.Entries.Where(entry => !entry.IsDirectory).ToList();
            if (files.Find(file => !SafePath.TryJoin(outFolder, file.Key ?? "", out _)) is { } outsider)
                throw new InvalidDataException($"\"{outsider.Key}\" leads out of the folder");

            foreach (var file in files)
            {
                using var content = file.OpenEntryStream();
                var bytes = Read(content);
                if (Crc32.Of(bytes) != (uint)file.Crc)
                    throw new InvalidDataException($"\"{file.Key}\" is damaged, or the password is another");

                SafePath.TryJoin(outFolder, file.Key!, out var path);
                SafeFile.Write(path, bytes);
            }

            return true;
        }
        // Damaged data leads the library into any kind of exception.
        catch (Exception e)
        {
            LogV2.LogError(e.Message);
            return false;
        }
    }

    /// <summary>Packs a folder with all below it; with a password, nobody reads the files without it.</summary>
    public static void CreateSample(string outPathname, string? password, string folderName)
    {
        File.Delete(outPathname);
        if (string.IsNullOrEmpty(password))
            ZipFile.CreateFromDirectory(folderName, outPathname, CompressionLevel.Fastest, includeBaseDirectory: false);
        else
            LockedZip.Write(outPathname, password, folderName);
    }

    /// <summary>Packs one file.</summary>
    public static void Zip(string SrcFile, string DstFile)
    {
        File.Delete(DstFile);
        using var archive = ZipFile.Open(DstFile, ZipArchiveMode.Create);
        archive.CreateEntryFromFile(SrcFile, Path.GetFileName(SrcFile));
    }

    private static byte[] Read(Stream content)
    {
        using var bytes = new MemoryStream();
        content.CopyTo(bytes);
        return bytes.ToArray();
    }
}
