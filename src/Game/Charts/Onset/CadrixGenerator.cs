using System.IO.Compression;
using System.Text;

namespace Game.Charts.Onset;

/// <summary>
/// Reads an onset-analysis file: a clear line of text, the enciphered and compressed analysis, and a footer
/// that nothing reads. The channels are made into records when they are first asked for.
/// </summary>
public sealed partial class CadrixGenerator
{
    public const char META_VALID_FIRST_CHAR = '%';
    public const char META_VALID_END_CHAR = '\n';
    public const int META_FOOTER_LENGTH = 83;

    private readonly SchemaTable dataSchema;

    public CadrixGenerator(byte[] rawBytes, bool isMetaContainer, string token)
    {
        var content = isMetaContainer ? ExtractMetaHeader(rawBytes) : rawBytes;
        var packed = CadrixDecrypt.Decrypt(content, token);
        try
        {
            dataSchema = SchemaTable.Root(Decompress(packed));
        }
        catch (Exception e)
        {
            throw new NoteGeneratorException(e.Message);
        }
    }

    /// <summary>The line of text in front of the analysis.</summary>
    public string? ClearHeader { get; private set; }

    private ReadOnlySpan<byte> ExtractMetaHeader(ReadOnlySpan<byte> file)
    {
        if (file.Length == 0 || file[0] != META_VALID_FIRST_CHAR) throw new MetaFormatException("Cadrix:Metadata: Wrong clear header Format!");

        var end = file.IndexOf((byte)META_VALID_END_CHAR);
        if (end < 0) throw new EndOfStreamException();
        ClearHeader = Encoding.UTF8.GetString(file[1..end]);
        if (string.IsNullOrWhiteSpace(ClearHeader)) throw new MetaFormatException("Cadrix:Metadata: Empty clear header!");

        var content = file[(end + 1)..];
        if (content.Length == 0) throw new MetaFormatException("Cadrix:Metadata: wrong clear header first and end char?");
        if (content.Length <= META_FOOTER_LENGTH) throw new MetaFormatException("Cadrix:Metadata: content is too small?");
        return content[..^META_FOOTER_LENGTH];
    }

    private static byte[] Decompress(byte[] packed)
    {
        using var unpacked = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        gzip.CopyTo(unpacked);
        return unpacked.ToArray();
    }
}
