namespace Stage.Platform;

/// <summary>Gives each touch that is down the lowest free number from 1, since the system's own ids are arbitrary.</summary>
internal sealed class FingerIds
{
    private readonly ulong?[] held = new ulong?[16];

    /// <summary>The touch's number, or 0 when more fingers are down than anyone has.</summary>
    public int Press(ulong system)
    {
        var slot = Array.IndexOf(held, system);
        if (slot < 0)
            slot = Array.IndexOf(held, null);
        if (slot < 0)
            return 0;
        held[slot] = system;
        return slot + 1;
    }

    /// <summary>The number of a touch that is down, or 0.</summary>
    public int Find(ulong system) => Array.IndexOf(held, system) + 1;

    public void Release(int finger) => held[finger - 1] = null;
}
