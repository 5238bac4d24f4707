using System.Reflection;

namespace Game.Services;

/// <summary>Named events of the kit. How many values an event carries is settled by its first listener.</summary>
/// <remarks>For the game's thread only.</remarks>
public sealed class GDKDispatcher
{
    private readonly Dictionary<string, EventEntry> _eventMap = [];

    /// <summary>Adds a listener, once. With <paramref name="once"/> it hears the next event only.</summary>
    public void AddListener(string eventName, Delegate? listener, bool once = false)
    {
        if (listener == null)
        {
            GDKDebug.LogWarning("Dispatcher.Add() error: d == null");
            return;
        }
        var nParams = listener.Method.GetParameters().Length;
        if (!_eventMap.TryGetValue(eventName, out var entry))
        {
            _eventMap[eventName] = entry = new EventEntry(nParams);
        }
        else if (entry.nParams != nParams)
        {
            GDKDebug.LogWarning($"AddListener for eventName <{eventName}> expect {entry.nParams} params but got {nParams}");
            return;
        }
        entry.Remove(listener);
        (once ? entry.callbackOnce : entry.callbacks).Add(listener);
    }

    public void RemoveListener(string eventName, Delegate? listener)
    {
        if (listener == null)
            GDKDebug.LogWarning("Dispatcher.Remove() error: d == null");
        else
            Get(eventName)?.Remove(listener);
    }

    /// <summary>Forgets the event, and with it how many values it carries.</summary>
    public void ClearListeners(string eventName) => _eventMap.Remove(eventName);

    public void ClearAndReset() => _eventMap.Clear();

    public EventEntry? Get(string? eventName) => string.IsNullOrEmpty(eventName) ? null : _eventMap.GetValueOrDefault(eventName);

    /// <summary>Tells all listeners. One that fails stops no other.</summary>
    public void Dispatch(string? eventName, params object?[] arguments)
    {
        if (string.IsNullOrEmpty(eventName))
        {
            GDKDebug.LogWarning("Invalid eventName: <" + eventName + "> (should not be null or empty)");
            return;
        }
        if (Get(eventName) is not { } entry || entry.callbacks.Count + entry.callbackOnce.Count == 0)
            return;
        if (entry.IsDispatching)
            GDKDebug.LogWarning("Nested dispatching is not supported, eventName: <" + eventName + ">");
        else if (arguments.Length != entry.nParams)
            GDKDebug.LogWarning($"Dispatch <{eventName}> with incorrect number of params, expecting {entry.nParams}, got {arguments.Length}!");
        else
            entry.Dispatch(arguments);
    }

    /// <summary>The listeners of one event.</summary>
    public sealed class EventEntry(int nParams)
    {
        internal readonly List<Delegate> callbacks = [];
        internal readonly List<Delegate> callbackOnce = [];

        public int nParams { get; } = nParams;

        internal bool IsDispatching { get; private set; }

        internal void Remove(Delegate listener)
        {
            callbacks.Remove(listener);
            callbackOnce.Remove(listener);
        }

        internal void Dispatch(object?[] arguments)
        {
            IsDispatching = true;
            // Listeners may come and go while others are being told.
            Delegate[] due = [.. callbacks, .. callbackOnce];
            callbackOnce.Clear();
            foreach (var listener in due)
            {
                try
                {
                    listener.DynamicInvoke(arguments);
                }
                catch (TargetInvocationException e)
                {
                    GDKDebug.LogError((e.InnerException ?? e).ToString());
                }
                catch (ArgumentException e)
                {
                    GDKDebug.LogError(e.ToString());
                }
            }
            IsDispatching = false;
        }
    }
}
