using System.Buffers;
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

    private readonly Dictionary<MessageBusType, List<Action<Message>>> listeners = new(50);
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
    public void Subscribe(MessageBusType type, Action<Message> handler)
    {
        if (!listeners.TryGetValue(type, out var handlers))
            listeners[type] = handlers = new List<Action<Message>>(20);

        handlers.Add(handler);
    }

    /// <summary>Removes one registration of the handler, if there is one.</summary>
    public void Unsubscribe(MessageBusType type, Action<Message> handler) => listeners.GetValueOrDefault(type)?.Remove(handler);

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
        if (!listeners.TryGetValue(message.messageType, out var handlers) || handlers.Count == 0)
            return;

        // A copy, since handlers come and go while they are called; a borrowed one, since tiles do so in the middle of a song.
        var count = handlers.Count;
        var called = ArrayPool<Action<Message>>.Shared.Rent(count);
        handlers.CopyTo(called);
        for (var i = count - 1; i >= 0; i--)
        {
            try
            {
                called[i](message);
            }
            catch (Exception e)
            {
                Fault.Report($"{message.messageType} in {called[i].Target}", e);
            }
        }

        Array.Clear(called, 0, count);
        ArrayPool<Action<Message>>.Shared.Return(called);
    }
}
