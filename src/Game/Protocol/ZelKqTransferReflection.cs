using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>The description of the whole room protocol, made from its schema on first use.</summary>
public static class ZelKqTransferReflection
{
    private const string SchemaName = "zel_kq_transfer.proto";

    private static readonly Lazy<FileDescriptor> File = new(Build);
    private static readonly Lazy<Dictionary<Type, MessageDescriptor>> ByClass = new(static () => Descriptor.MessageTypes.ToDictionary(static message => message.ClrType));

    public static FileDescriptor Descriptor => File.Value;

    internal static MessageDescriptor Of(Type message) => ByClass.Value[message];

    private static FileDescriptor Build()
    {
        using var text = new StreamReader(typeof(ZelKqTransferReflection).Assembly.GetManifestResourceStream(SchemaName)!);
        var schema = SchemaReader.Read(SchemaName, text);
        return FileDescriptor.FromGeneratedCode(schema.ToByteArray(), [], new GeneratedClrTypeInfo(null, null, [.. schema.MessageType.Select(Classes)]));
    }

    private static GeneratedClrTypeInfo Classes(DescriptorProto message)
    {
        var type = typeof(RoomMessage).Assembly.GetType($"{typeof(RoomMessage).Namespace}.{message.Name}", throwOnError: true)!;
        var parser = (MessageParser)type.BaseType!.GetProperty("Parser")!.GetValue(null)!;
        return new GeneratedClrTypeInfo(type, parser, [.. message.Field.Select(static field => PropertyOf(field.Name))], null,
            [.. message.EnumType.Select(kind => type.GetNestedType(kind.Name)!)], null, [.. message.NestedType.Select(static _ => (GeneratedClrTypeInfo)null!)]);
    }

    /// <summary>"rq_player_join_room" is RqPlayerJoinRoom, "mp3File" is Mp3File.</summary>
    private static string PropertyOf(string field)
    {
        var name = new System.Text.StringBuilder();
        var begins = true;
        foreach (var letter in field)
        {
            if (letter != '_') name.Append(begins ? char.ToUpperInvariant(letter) : letter);
            begins = letter == '_' || char.IsAsciiDigit(letter);
        }
        return name.ToString();
    }
}
