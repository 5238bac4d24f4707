using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Collections;
using Google.Protobuf.Reflection;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>How the kinds of fields that the room protocol uses look in bytes.</summary>
internal static class FieldFormat
{
    private const int KeyTag = 0x0A, ValueTag = 0x10;

    /// <summary>Values at their default are left out; a record counts even when it is empty.</summary>
    public static bool IsDefault(object value) => value switch
    {
        string text => text.Length == 0,
        int number => number == 0,
        long number => number == 0,
        float number => number == 0,
        bool isSet => !isSet,
        Enum code => Convert.ToInt32(code) == 0,
        _ => false,
    };

    public static void Write(ref WriteContext output, FieldDescriptor field, object? value)
    {
        switch (value)
        {
            case null: return;
            case MapField<string, int> map:
                foreach (var (key, number) in map)
                {
                    output.WriteTag(field.FieldNumber, WireFormat.WireType.LengthDelimited);
                    output.WriteLength(SizeOfEntry(key, number));
                    if (key.Length > 0) { output.WriteRawTag(KeyTag); output.WriteString(key); }
                    if (number != 0) { output.WriteRawTag(ValueTag); output.WriteInt32(number); }
                }
                return;
            case RepeatedField<int> { Count: > 0 } numbers:
                output.WriteTag(field.FieldNumber, WireFormat.WireType.LengthDelimited);
                output.WriteLength(numbers.Sum(CodedOutputStream.ComputeInt32Size));
                foreach (var number in numbers) output.WriteInt32(number);
                return;
            case IList list:
                foreach (RoomMessage record in list) WriteOne(ref output, field, record);
                return;
            default:
                if (!IsDefault(value)) WriteOne(ref output, field, value);
                return;
        }
    }

    public static int SizeOf(FieldDescriptor field, object? value)
    {
        var tag = CodedOutputStream.ComputeTagSize(field.FieldNumber);
        return value switch
        {
            null => 0,
            MapField<string, int> map => map.Sum(entry => tag + WithLength(SizeOfEntry(entry.Key, entry.Value))),
            RepeatedField<int> numbers => numbers.Count == 0 ? 0 : tag + WithLength(numbers.Sum(CodedOutputStream.ComputeInt32Size)),
            IList list => list.Cast<RoomMessage>().Sum(record => tag + WithLength(record.CalculateSize())),
            _ => IsDefault(value) ? 0 : tag + SizeOfOne(value),
        };
    }

    /// <returns>Whether the field can be read from what has come; otherwise nothing has been taken.</returns>
    public static bool Read(ref ParseContext input, uint tag, FieldDescriptor field, RoomMessage into)
    {
        var came = WireFormat.GetTagWireType(tag);
        if (field.IsRepeated && field.FieldType == FieldType.Int32) return ReadNumbers(ref input, came, (RepeatedField<int>)field.Accessor.GetValue(into));
        if (came != WireTypeOf(field.FieldType)) return false;
        if (field.IsMap) ReadEntry(ref input, (MapField<string, int>)field.Accessor.GetValue(into));
        else if (field.IsRepeated)
        {
            var record = NewRecord(field);
            input.ReadMessage(record);
            ((IList)field.Accessor.GetValue(into)).Add(record);
        }
        else if (field.FieldType == FieldType.Message) input.ReadMessage(into.Record(field));
        else field.Accessor.SetValue(into, ReadOne(ref input, field));
        return true;
    }

    public static RoomMessage NewRecord(FieldDescriptor field) => (RoomMessage)Activator.CreateInstance(field.MessageType.ClrType)!;

    private static void WriteOne(ref WriteContext output, FieldDescriptor field, object value)
    {
        output.WriteTag(field.FieldNumber, WireTypeOf(field.FieldType));
        switch (value)
        {
            case string text: output.WriteString(text); break;
            case int number: output.WriteInt32(number); break;
            case long number: output.WriteInt64(number); break;
            case float number: output.WriteFloat(number); break;
            case bool isSet: output.WriteBool(isSet); break;
            case RoomMessage record: output.WriteMessage(record); break;
            default: output.WriteEnum(Convert.ToInt32(value)); break;
        }
    }

    private static int SizeOfOne(object value) => value switch
    {
        string text => CodedOutputStream.ComputeStringSize(text),
        int number => CodedOutputStream.ComputeInt32Size(number),
        long number => CodedOutputStream.ComputeInt64Size(number),
        float => sizeof(float),
        bool => 1,
        RoomMessage record => WithLength(record.CalculateSize()),
        _ => CodedOutputStream.ComputeEnumSize(Convert.ToInt32(value)),
    };

    private static object ReadOne(ref ParseContext input, FieldDescriptor field) => field.FieldType switch
    {
        FieldType.String => input.ReadString(),
        FieldType.Int32 => input.ReadInt32(),
        FieldType.Int64 => input.ReadInt64(),
        FieldType.Float => input.ReadFloat(),
        FieldType.Bool => input.ReadBool(),
        _ => Enum.ToObject(field.EnumType.ClrType, input.ReadEnum()),
    };

    /// <summary>Numbers come packed into one record or one by one, in any mix.</summary>
    private static bool ReadNumbers(ref ParseContext input, WireFormat.WireType came, RepeatedField<int> into)
    {
        if (came == WireFormat.WireType.Varint) into.Add(input.ReadInt32());
        else if (came == WireFormat.WireType.LengthDelimited)
        {
            var packed = input.ReadBytes().CreateCodedInput();
            while (!packed.IsAtEnd) into.Add(packed.ReadInt32());
        }
        else return false;
        return true;
    }

    private static void ReadEntry(ref ParseContext input, MapField<string, int> into)
    {
        var (key, value) = ("", 0);
        var entry = input.ReadBytes().CreateCodedInput();
        while (entry.ReadTag() is var tag and not 0)
            switch (tag)
            {
                case KeyTag: key = entry.ReadString(); break;
                case ValueTag: value = entry.ReadInt32(); break;
                default: entry.SkipLastField(); break;
            }
        into[key] = value;
    }

    private static int SizeOfEntry(string key, int value) =>
        (key.Length > 0 ? 1 + CodedOutputStream.ComputeStringSize(key) : 0) + (value != 0 ? 1 + CodedOutputStream.ComputeInt32Size(value) : 0);

    private static int WithLength(int size) => CodedOutputStream.ComputeLengthSize(size) + size;

    private static WireFormat.WireType WireTypeOf(FieldType type) => type switch
    {
        FieldType.String or FieldType.Message => WireFormat.WireType.LengthDelimited,
        FieldType.Float => WireFormat.WireType.Fixed32,
        _ => WireFormat.WireType.Varint,
    };
}
