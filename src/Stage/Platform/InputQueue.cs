using System.Runtime.InteropServices;

namespace Stage.Platform;

/// <summary>What came in since the last frame. The window fills it; a test fills its own; the frame reads and clears it.</summary>
public sealed class InputQueue
{
    private readonly List<PointerEvent> pointers = new(256);
    private readonly List<KeyEvent> keys = new(64);
    private readonly List<WheelEvent> wheels = new(64);
    private readonly List<WindowNotice> notices = new(16);

    public ReadOnlySpan<PointerEvent> Pointers => CollectionsMarshal.AsSpan(pointers);
    public ReadOnlySpan<KeyEvent> Keys => CollectionsMarshal.AsSpan(keys);
    public ReadOnlySpan<WheelEvent> Wheels => CollectionsMarshal.AsSpan(wheels);
    public ReadOnlySpan<WindowNotice> Notices => CollectionsMarshal.AsSpan(notices);

    public bool IsEmpty => pointers.Count + keys.Count + wheels.Count + notices.Count == 0;

    public void Add(in PointerEvent pointer) => pointers.Add(pointer);
    public void Add(in KeyEvent key) => keys.Add(key);
    public void Add(in WheelEvent wheel) => wheels.Add(wheel);
    public void Add(WindowNotice notice) => notices.Add(notice);

    public void Clear()
    {
        pointers.Clear();
        keys.Clear();
        wheels.Clear();
        notices.Clear();
    }
}
