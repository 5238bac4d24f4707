using Google.Protobuf.Reflection;
using Label = Google.Protobuf.Reflection.FieldDescriptorProto.Types.Label;
using Type = Google.Protobuf.Reflection.FieldDescriptorProto.Types.Type;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>Reads a schema of plain messages, one declaration a line: no options, imports or comments inside messages.</summary>
internal static class SchemaReader
{
    private static readonly Dictionary<string, Type> Plain = new()
    {
        ["string"] = Type.String, ["int32"] = Type.Int32, ["int64"] = Type.Int64, ["float"] = Type.Float, ["bool"] = Type.Bool,
    };

    public static FileDescriptorProto Read(string name, TextReader text)
    {
        var file = new FileDescriptorProto { Name = name };
        DescriptorProto? message = null;
        EnumDescriptorProto? kinds = null;
        while (text.ReadLine() is { } line)
            switch (line.Split([' ', ';', '"', ',', '<', '>'], StringSplitOptions.RemoveEmptyEntries))
            {
                case ["syntax", _, var syntax]: file.Syntax = syntax; break;
                case ["package", var package]: file.Package = package; break;
                case ["option", "csharp_namespace", _, var space]: file.Options = new Google.Protobuf.Reflection.FileOptions { CsharpNamespace = space }; break;
                case ["message", var title, _]: file.MessageType.Add(message = new DescriptorProto { Name = title }); break;
                case ["enum", var title, _]: message!.EnumType.Add(kinds = new EnumDescriptorProto { Name = title }); break;
                case ["}"]: kinds = null; break;
                case [var value, "=", var number] when kinds != null:
                    kinds.Value.Add(new EnumValueDescriptorProto { Name = value, Number = int.Parse(number) });
                    break;
                case ["map", var key, var value, var field, "=", var number]:
                    var entry = new DescriptorProto { Name = char.ToUpperInvariant(field[0]) + field[1..] + "Entry", Options = new MessageOptions { MapEntry = true } };
                    entry.Field.Add(Field(file, message!, key, "key", "1", Label.Optional));
                    entry.Field.Add(Field(file, message!, value, "value", "2", Label.Optional));
                    message!.NestedType.Add(entry);
                    message.Field.Add(Field(file, message, entry.Name, field, number, Label.Repeated));
                    break;
                case ["repeated", var type, var field, "=", var number]: message!.Field.Add(Field(file, message, type, field, number, Label.Repeated)); break;
                case [var type, var field, "=", var number]: message!.Field.Add(Field(file, message, type, field, number, Label.Optional)); break;
            }
        return file;
    }

    private static FieldDescriptorProto Field(FileDescriptorProto file, DescriptorProto message, string type, string name, string number, Label label)
    {
        var field = new FieldDescriptorProto { Name = name, Number = int.Parse(number), Label = label };
        if (Plain.TryGetValue(type, out var plain))
        {
            field.Type = plain;
            return field;
        }
        var isEnum = message.EnumType.Any(kinds => kinds.Name == type);
        var isNested = isEnum || message.NestedType.Any(nested => nested.Name == type);
        field.Type = isEnum ? Type.Enum : Type.Message;
        field.TypeName = $".{file.Package}.{(isNested ? message.Name + "." : "")}{type}";
        return field;
    }
}
