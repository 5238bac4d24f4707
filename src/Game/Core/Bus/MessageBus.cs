using Stage.Frame;
using Stage.Nodes;

namespace Game.Core;

/// <summary>
/// Carries announcements between parts of the game that do not know each other. Messages wait in a queue and are
/// delivered in order, at least one a frame and more while the frame's time budget lasts.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.Messages)]
public sealed class MessageBus : MonoSingleton<MessageBus>
{
    private static readonly TimeSpan frameBudget = TimeSpan.FromSeconds(1 / 60d);

    // An array is never changed once it is here: a delivery walks the one it found, whoever subscribes meanwhile.
    private readonly Dictionary<MessageBusType, Action<Message>[]> listeners = new(50);
    private readonly Queue<Message> waiting = new(25);
    private bool isInit;

    /// <summary>Measures the budget; tests set one of their own.</summary>
    internal TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Queues the message for one of the next frames.</summary>
    public static void Annouce(Message message) => Instance.SendMessage(message, false);

    /// <inheritdoc cref="Annouce(Message)"/>
    public static void Annouce(MessageBusType type, object? data = null) => Annouce(new Message(type, data));

    /// <summary>Delivers the message before the call returns.</summary>
    public static void AnnouceHighPriorityMessage(Message message) => Instance.SendMessage(message, true);

    /// <summary>Starts delivery. What was announced before is dropped: nobody was there to hear it.</summary>
    public void Initialize()
    {
        waiting.Clear();
        isInit = true;
    }

    /// <summary>Adds a handler; the last one added hears a message first. Remove the same one when its owner is hidden.</summary>
    public void Subscribe(MessageBusType type, Action<Message> handler) =>
        listeners[type] = [.. listeners.GetValueOrDefault(type, []), handler];

    /// <summary>Removes one registration of the handler, if there is one.</summary>
    public void Unsubscribe(MessageBusType type, Action<Message> handler)
    {
        if (!listeners.TryGetValue(type, out var handlers))
            return;

        var at = Array.IndexOf(handlers, handler);
        if (at >= 0)
            listeners[type] = [.. handlers[..at], .. handlers[(at + 1)..]];
    }

    public void SendMessage(Message message, bool immidiately)
    {
        if (immidiately)
            Deliver(message);
        else
            waiting.Enqueue(message);
    }

    protected override void Update()
    {
        if (!isInit || waiting.Count == 0)
            return;

        var started = Clock.GetTimestamp();
        do
            Deliver(waiting.Dequeue());
        while (waiting.Count > 0 && Clock.GetElapsedTime(started) < frameBudget);
    }

    private void Deliver(Message message)
    {
        if (!listeners.TryGetValue(message.messageType, out var handlers))
            return;

        for (var i = handlers.Length - 1; i >= 0; i--)
        {
            try
            {
                handlers[i](message);
            }
            catch (Exception e)
            {
                Fault.Report($"{message.messageType} in {handlers[i].Target}", e);
            }
        }
    }
}
