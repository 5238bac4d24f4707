namespace Stage.Drawing;

/// <summary>The few areas in which a frame looks different from the one before.</summary>
sealed class Patches
{
    internal const int Most = 32;

    /// <summary>How far, in things drawn, two frames are searched for the place from which they go on alike.</summary>
    private const int Sight = 16;

    /// <summary>Pixels between neighbours that are not worth their separation.</summary>
    private const int Gap = 8;

    private readonly PixelArea[] areas = new PixelArea[Most];
    private int count;

    internal ReadOnlySpan<PixelArea> Areas => areas.AsSpan(0, count);

    /// <summary>The pixels in all areas.</summary>
    internal int Size
    {
        get
        {
            var size = 0;
            foreach (var area in Areas) size += area.Size;
            return size;
        }
    }

    internal void Set(in PixelArea area) => (areas[0], count) = (area, 1);

    internal bool Touch(in PixelArea thing)
    {
        foreach (ref readonly var area in Areas)
            if (area.Left < thing.Right && thing.Left < area.Right && area.Top < thing.Bottom && thing.Top < area.Bottom) return true;
        return false;
    }

    /// <summary>
    /// Finds the things that only one of two frames shows. Every pixel beyond them is touched by the same things in the same
    /// order, and so cannot differ.
    /// </summary>
    internal void Find(ReadOnlySpan<Marks.Mark> before, ReadOnlySpan<Marks.Mark> now)
    {
        count = 0;
        while (true)
        {
            var alike = 0;
            while (alike < before.Length && alike < now.Length && before[alike].Look == now[alike].Look) alike++;
            before = before[alike..];
            now = now[alike..];
            if (before.IsEmpty && now.IsEmpty) return;
            var (gone, come) = Meeting(before, now);
            foreach (var mark in before[..gone]) Add(mark.Area);
            foreach (var mark in now[..come]) Add(mark.Area);
            before = before[gone..];
            now = now[come..];
        }
    }

    /// <summary>How many things to pass over on both sides until the next ones are the same.</summary>
    private static (int Gone, int Come) Meeting(ReadOnlySpan<Marks.Mark> before, ReadOnlySpan<Marks.Mark> now)
    {
        for (var far = 1; far <= Sight; far++)
            for (var near = far; near >= 0; near--)
            {
                if (far < before.Length && near < now.Length && before[far].Look == now[near].Look) return (far, near);
                if (near < before.Length && far < now.Length && before[near].Look == now[far].Look) return (near, far);
            }
        return (Math.Min(Sight, before.Length), Math.Min(Sight, now.Length));
    }

    private void Add(PixelArea area)
    {
        // What it touches becomes one with it, and may then touch others.
        for (var i = 0; i < count; i++)
        {
            if (!Touch(areas[i], area)) continue;
            area = area.Joined(areas[i]);
            areas[i] = areas[--count];
            i = -1;
        }
        if (count < Most)
        {
            areas[count++] = area;
            return;
        }
        var best = 0;
        for (var i = 1; i < count; i++)
            if (Growth(areas[i], area) < Growth(areas[best], area)) best = i;
        area = area.Joined(areas[best]);
        areas[best] = areas[--count];
        Add(area);
    }

    private static bool Touch(in PixelArea a, in PixelArea b) =>
        a.Left - Gap < b.Right && b.Left - Gap < a.Right && a.Top - Gap < b.Bottom && b.Top - Gap < a.Bottom;

    private static int Growth(in PixelArea area, in PixelArea by) => area.Joined(by).Size - area.Size;
}
