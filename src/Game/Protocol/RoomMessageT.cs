using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Zelmorin.server.protobuf.KQ.Dataclass;

/// <summary>A message of the room protocol, with the operations that know its kind.</summary>
public abstract class RoomMessage<T> : RoomMessage, IMessage<T> where T : RoomMessage<T>, new()
{
    public static MessageParser<T> Parser { get; } = new(static () => new T());

    public static MessageDescriptor Descriptor => ZelKqTransferReflection.Of(typeof(T));

    protected sealed override MessageDescriptor Description => Descriptor;

    /// <summary>A copy that shares nothing with this message.</summary>
    public T Clone() => (T)Copy();

    public bool Equals(T? other) => other != null && base.Equals(other);

    /// <summary>Takes over what the other has set. Records in lists are shared afterwards.</summary>
    public void MergeFrom(T? other)
    {
        if (other != null) Take(other, static value => value);
    }

    internal sealed override RoomMessage NewOfKind() => new T();
}
