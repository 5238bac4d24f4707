namespace Game.Core;

/// <summary>An announcement: its kind, and the payload that <see cref="MessageBusType"/> names for it.</summary>
public sealed class Message
{
    public MessageBusType messageType;
    public object? data;

    public Message()
    {
    }

    public Message(MessageBusType messageType, object? data = null)
    {
        this.messageType = messageType;
        this.data = data;
    }
}
