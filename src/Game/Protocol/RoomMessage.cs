using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Collections;
using Google.Protobuf.Reflection;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>What all messages of the room protocol do alike, by their description: written, read, merged, copied and compared.</summary>
/// <remarks>
/// Fields that a message does not know are dropped, and numbers with a fraction compare by value; generated classes would keep the
/// former and compare the latter by their bits.
/// </remarks>
public abstract class RoomMessage : IBufferMessage
{
    MessageDescriptor IMessage.Descriptor => Description;

    protected abstract MessageDescriptor Description { get; }

    public void WriteTo(CodedOutputStream output) => output.WriteRawMessage(this);

    void IBufferMessage.InternalWriteTo(ref WriteContext output)
    {
        foreach (var field in Description.Fields.InFieldNumberOrder())
            FieldFormat.Write(ref output, field, field.Accessor.GetValue(this));
    }

    public int CalculateSize()
    {
        var size = 0;
        foreach (var field in Description.Fields.InFieldNumberOrder())
            size += FieldFormat.SizeOf(field, field.Accessor.GetValue(this));
        return size;
    }

    public void MergeFrom(CodedInputStream input) => input.ReadRawMessage(this);

    void IBufferMessage.InternalMergeFrom(ref ParseContext input)
    {
        while (input.ReadTag() is var tag and not 0)
            if (Description.FindFieldByNumber(WireFormat.GetTagFieldNumber(tag)) is not { } field || !FieldFormat.Read(ref input, tag, field, this))
                UnknownFieldSet.MergeFieldFrom(null, ref input);
    }

    public override bool Equals(object? other) => other is RoomMessage message && Equals(message);

    public override int GetHashCode()
    {
        var hash = 1;
        foreach (var field in Description.Fields.InDeclarationOrder())
            if (field.Accessor.GetValue(this) is { } value && !FieldFormat.IsDefault(value)) hash ^= value.GetHashCode();
        return hash;
    }

    public override string ToString() => JsonFormatter.Default.Format(this);

    internal abstract RoomMessage NewOfKind();

    internal RoomMessage Copy()
    {
        var copy = NewOfKind();
        copy.Take(this, static value => value is RoomMessage record ? record.Copy() : value);
        return copy;
    }

    protected bool Equals(RoomMessage other)
    {
        if (ReferenceEquals(this, other)) return true;
        if (GetType() != other.GetType()) return false;
        foreach (var field in Description.Fields.InDeclarationOrder())
        {
            var (mine, theirs) = (field.Accessor.GetValue(this), field.Accessor.GetValue(other));
            // Boxed, two numbers that are none would be equal.
            if (mine is float number ? number != (float)theirs : !Equals(mine, theirs)) return false;
        }
        return true;
    }

    /// <summary>What the other has not set changes nothing here; its lists come after one's own.</summary>
    protected void Take(RoomMessage other, Func<object, object> taken)
    {
        foreach (var field in Description.Fields.InDeclarationOrder())
            switch (field.Accessor.GetValue(other))
            {
                case MapField<string, int> map:
                    foreach (var (key, value) in map) ((MapField<string, int>)field.Accessor.GetValue(this))[key] = value;
                    break;
                case IList list:
                    var own = (IList)field.Accessor.GetValue(this);
                    // A message may be merged with itself.
                    for (int i = 0, count = list.Count; i < count; i++) own.Add(taken(list[i]!));
                    break;
                case RoomMessage record: Record(field).Take(record, taken); break;
                case { } value when !FieldFormat.IsDefault(value): field.Accessor.SetValue(this, value); break;
            }
    }

    /// <summary>The record in a field, made first where there is none.</summary>
    internal RoomMessage Record(FieldDescriptor field)
    {
        if (field.Accessor.GetValue(this) is RoomMessage record) return record;
        record = FieldFormat.NewRecord(field);
        field.Accessor.SetValue(this, record);
        return record;
    }

    /// <summary>Guards a text: it may be empty, but it is always there.</summary>
    protected static string Given(string value) => value ?? throw new ArgumentNullException(nameof(value));
}
