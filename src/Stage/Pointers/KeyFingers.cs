using System.Numerics;
using Stage.Platform;

namespace Stage.Pointers;

/// <summary>Keys that press the screen like fingers, each at a place of its own.</summary>
public sealed class KeyFingers : IDisposable
{
    private const int FirstFinger = 1000;

    private readonly Key[] keys;
    private readonly Func<int, Vector2> place;

    /// <param name="place">Where on the phone's screen the key of that index presses.</param>
    public KeyFingers(Key[] keys, Func<int, Vector2> place)
    {
        this.keys = keys;
        this.place = place;
        Keyboard.Add(Take);
    }

    /// <summary>Moves the finger of each key that is held to where its place is by now. Call it once a frame where places move.</summary>
    public void Follow()
    {
        for (var i = 0; i < keys.Length; i++)
            if (PointerHub.IsDown(FirstFinger + i)) PointerHub.Move(FirstFinger + i, place(i), PlatformClock.Now);
    }

    /// <summary>Keys that are held let go of the screen: nobody would hear of their release.</summary>
    public void Dispose()
    {
        Keyboard.Remove(Take);
        for (var i = 0; i < keys.Length; i++)
            if (PointerHub.IsDown(FirstFinger + i)) PointerHub.Cancel(FirstFinger + i, PlatformClock.Now);
    }

    private bool Take(KeyEvent happened)
    {
        var index = Array.IndexOf(keys, happened.Key);
        if (index < 0)
            return false;
        if (happened.Phase == KeyPhase.Down)
            PointerHub.Press(FirstFinger + index, place(index), happened.Stamp);
        else if (happened.Phase == KeyPhase.Up)
            PointerHub.Release(FirstFinger + index, place(index), happened.Stamp);
        return true;
    }
}
