using Stage.Nodes;

namespace Game.Core;

public static class Hearing
{
    /// <summary>Has the handler called for messages of a kind for as long as the component works. Ask for it in its Enabled.</summary>
    public static void Hear(this Component listener, MessageBusType type, Action<Message> handler)
    {
        MessageBus.Instance.Subscribe(type, handler);
        listener.UntilDisabled(() =>
        {
            // At the program's end the bus may go first.
            if (MessageBus.IsInstanceValid()) MessageBus.Instance.Unsubscribe(type, handler);
        });
    }
}
