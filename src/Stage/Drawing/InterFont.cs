using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Reads the interface font out of the assembly that its package ships it in. That assembly is embedded here as
/// plain data and never loaded; the fonts are used where they lie, without a copy.
/// </summary>
static unsafe class InterFont
{
    private static readonly Dictionary<string, (nint Start, int Length)> fontFiles = ReadIndex();

    internal static SKTypeface Open(string weight)
    {
        if (!fontFiles.TryGetValue($"/Assets/Inter-{weight}.ttf", out var file))
            throw new InvalidOperationException($"The font package holds no \"{weight}\", only {string.Join(", ", fontFiles.Keys)}.");
        using var data = SKData.Create(file.Start, file.Length);
        return SKTypeface.FromData(data) ?? throw new InvalidOperationException($"Inter {weight} is not a font that can be read.");
    }

    private static Dictionary<string, (nint, int)> ReadIndex()
    {
        var assembly = (UnmanagedMemoryStream)(typeof(InterFont).Assembly.GetManifestResourceStream("Inter")
            ?? throw new InvalidOperationException("This build carries no font: the resource \"Inter\" is missing."));
        using var reader = new PEReader(assembly.PositionPointer, (int)assembly.Length);
        var metadata = reader.GetMetadataReader();
        var resource = metadata.ManifestResources.Select(metadata.GetManifestResource)
            .Single(entry => metadata.GetString(entry.Name) == "!AvaloniaResources");
        var section = reader.GetSectionData(reader.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);

        // A length, then an index (its own length, a version, a count, the files), then the files.
        var start = section.Pointer + resource.Offset + 4;
        var indexLength = *(int*)start;
        using var index = new BinaryReader(new UnmanagedMemoryStream(start + 4, indexLength), Encoding.UTF8);
        index.ReadInt32();
        var files = new Dictionary<string, (nint, int)>();
        for (var left = index.ReadInt32(); left > 0; left--)
        {
            var path = index.ReadString();
            var offset = index.ReadInt32();
            files[path] = ((nint)(start + 4 + indexLength + offset), index.ReadInt32());
        }
        return files;
    }
}
