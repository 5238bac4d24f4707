using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>Gives the chosen tiles their shapes: held notes, doubles on accents, slides over running lines, big tiles over repeated notes.</summary>
/// <param name="tileSeconds">How long a short tile lasts in each section.</param>
public sealed class TileShaper(Performance performance, List<Tile> tiles, IReadOnlyList<double> tileSeconds)
{
    private readonly Score score = performance.Score;

    public void Shape()
    {
        // The rarest shapes choose first; what lies under a big tile or a slide is no longer tapped.
        Pick(shapes => shapes.Bigs, WorthOfBig, i => Cover(i, TileShape.Big, BigSeconds));
        Pick(shapes => shapes.Slides, WorthOfSlide, i => Cover(i, TileShape.Slide, SlideSeconds));
        Breathe();
        for (int i = 0; i < tiles.Count; i++)
            Hold(i);

        Pick(shapes => shapes.Voices, WorthOfVoice, AddVoice);
        Pick(shapes => shapes.Doubles, WorthOfDouble, i => tiles[i].Doubled = true);
    }

    private const double BigSeconds = 1.1;
    private const double SlideSeconds = 0.8;
    private const double BreathSeconds = 0.48;
    private const double VoiceSeconds = 1.2;

    /// <summary>The share of a tile that must lie between a pair and its neighbours.</summary>
    private const double Together = 0.67;

    /// <summary>The level from which pairs follow closely.</summary>
    private const int Expert = 7;

    /// <summary>Seconds from a big tile or a slide to what comes after it.</summary>
    private const double Longest = 2.2;

    /// <summary>After many taps at one pace a finger stays on the first note of a bar, as long as something sounds there.</summary>
    private void Breathe()
    {
        int even = 0, patience = 8 + 3 * score.Level;
        for (int i = 2; i < tiles.Count - 2; i++)
        {
            bool isEven = tiles[i].Shape == TileShape.Short && Math.Abs(tiles[i].At - 2 * tiles[i - 1].At + tiles[i - 2].At) < 10;
            even = isEven ? even + 1 : 0;
            if (even < patience || !tiles[i].StartsBar)
                continue;

            int next = After(i, TileShape.Long, Math.Max(BreathSeconds, 1.5 * tileSeconds[tiles[i].Section]));
            if (next == 0 || SoundsUntil(i) < tiles[next].At - Breath(i))
                continue;

            tiles[i].Shape = TileShape.Long;
            tiles[i].Held = tiles[next].At - tiles[i].At - Breath(i);
            tiles.RemoveRange(i + 1, next - i - 1);
            even = 0;
        }
    }

    /// <summary>Lets the best candidate of every so many bars of a section take the shape.</summary>
    private void Pick(Func<Shapes, double> bars, Func<int, double> worth, Action<int> take)
    {
        (int, long) windowOf(Tile tile)
        {
            double from = (double)tile.At / TileChooser.TicksPerQuarter - performance.SectionStarts[tile.Section];
            return (tile.Section, (long)Math.Floor(from / (score.Bar * bars(score.Sections[tile.Section].Shapes)) + 1e-6));
        }

        foreach ((int, long) window in tiles.Where(tile => bars(score.Sections[tile.Section].Shapes) > 0).Select(windowOf).Distinct().ToArray())
        {
            int[] candidates = [.. Enumerable.Range(0, tiles.Count).Where(i => bars(score.Sections[tiles[i].Section].Shapes) > 0 && windowOf(tiles[i]) == window && worth(i) > 0)];
            if (candidates.Length > 0)
                take(candidates.MaxBy(worth));
        }
    }

    /// <summary>The length of a short tile there.</summary>
    private long TileLength(Tile tile) => InTicks(tile, tileSeconds[tile.Section]);

    private long InTicks(Tile tile, double seconds) =>
        TileChooser.Ticks(seconds / performance.Tempo.SecondsPerQuarter((double)tile.At / TileChooser.TicksPerQuarter));

    private long Space(int i) => i + 1 < tiles.Count ? tiles[i + 1].At - tiles[i].At : tiles[i].Sounding;

    /// <summary>The pause between the end of a tile and the next one.</summary>
    private long Breath(int i) => Math.Max(TileLength(tiles[i]) / 2, InTicks(tiles[i], 0.14));

    /// <summary>A big tile makes the lanes wait a moment longer than it lasts.</summary>
    private long Pause(int i, TileShape shape) => shape == TileShape.Big ? TileLength(tiles[i]) + InTicks(tiles[i], 0.25) : Breath(i);

    /// <summary>The first tile after one that starts at i and lasts this long; 0 when others are in the way.</summary>
    private int After(int i, TileShape shape, double seconds)
    {
        long end = tiles[i].At + InTicks(tiles[i], seconds) + Pause(i, shape);
        int next = i;
        while (next < tiles.Count && tiles[next].At < end)
        {
            if (tiles[next].Shape != TileShape.Short || tiles[next].Section != tiles[i].Section)
                return 0;

            next++;
        }

        bool crowded = i < 8 || next >= tiles.Count - 2 || tiles[next].Section != tiles[i].Section || tiles[i - 1].Shape != TileShape.Short;
        return crowded || tiles[next].At - tiles[i].At > InTicks(tiles[i], Longest) ? 0 : next;
    }

    private Tone[] Melody(int i, int next) =>
        [.. performance.Melody.Where(tone => !tone.Under && TileChooser.Ticks(tone.At) >= tiles[i].At - 5 && TileChooser.Ticks(tone.At) < tiles[next].At - 5)];

    private double WorthOfBig(int i)
    {
        int next = After(i, TileShape.Big, BigSeconds);
        if (next == 0)
            return 0;

        int repeated = Melody(i, next).Count(tone => tone.Key == tiles[i].Key);
        return repeated < 3 ? 0 : repeated + tiles[i].Weight * 0.3;
    }

    private double WorthOfSlide(int i)
    {
        int next = After(i, TileShape.Slide, SlideSeconds);
        if (next == 0 || tiles[next].At - tiles[i].At < TileLength(tiles[i]) * 3.2)
            return 0;

        int[] keys = [.. Melody(i, next).Select(tone => tone.Key)];
        int steps = keys.Zip(keys.Skip(1), (a, b) => Math.Abs(a - b)).Count(step => step is 1 or 2);
        return 1 + steps + tiles[i].Weight * 0.4 + Math.Min(2, tiles[i].Sounding / (double)TileLength(tiles[i]));
    }

    private void Cover(int i, TileShape shape, double seconds)
    {
        Tile tile = tiles[i];
        int next = After(i, shape, seconds);
        tile.Shape = shape;
        tile.Held = tiles[next].At - tile.At - Pause(i, shape);
        tiles.RemoveRange(i + 1, next - i - 1);
        // The lanes slow down a moment before a big tile. One that comes right before it would end up below it, and the game leaves out what lies so close.
        while (shape == TileShape.Big && tile.At - tiles[i - 1].At < TileLength(tile) * 0.65 + InTicks(tile, 0.16))
            tiles.RemoveAt(--i);

        int corners = shape == TileShape.Big ? 0 : tile.Held >= TileLength(tile) * 4.2 ? 2 : 1;
        for (int corner = 1; corner <= corners; corner++)
            tile.Path.Add((tile.At + tile.Held * corner / corners, 0));
    }

    private void Hold(int i)
    {
        Tile tile = tiles[i];
        if (tile.Shape != TileShape.Short)
            return;

        long held = Math.Min(tile.Sounding, Math.Min(Space(i) - Breath(i), InTicks(tile, 3)));
        if (held < TileLength(tile) * 1.4 || held < InTicks(tile, 0.45))
            return;

        tile.Shape = TileShape.Long;
        tile.Held = held;
    }

    /// <summary>Until when a note sounds that begins with tile i, the melody's or the band's.</summary>
    private long SoundsUntil(int i)
    {
        double at = performance.Tempo.SecondsAt((double)tiles[i].At / TileChooser.TicksPerQuarter);
        double longest = performance.Sounds.Where(sound => Math.Abs(sound.At - at) < 0.03 && !performance.Parts[sound.Part].Instrument.IsDrum)
            .Select(sound => sound.Length).DefaultIfEmpty(0).Max();
        return tiles[i].At + InTicks(tiles[i], longest);
    }

    /// <summary>The first tile after a second voice that starts with tile i; 0 where no note is held so long, or one hand could not play on alone.</summary>
    private int AfterVoice(int i)
    {
        long least = tiles[i].At + InTicks(tiles[i], VoiceSeconds);
        if (i < 8 || SoundsUntil(i) < least || IsUnderVoice(i - 1))
            return 0;

        int next = i;
        while (next < tiles.Count && tiles[next].At < least + Breath(i))
        {
            Tile tile = tiles[next];
            if (!IsForOneFinger(tile) || tile.Section != tiles[i].Section || Space(next) < Math.Max(TileLength(tile), InTicks(tile, 0.28)))
                return 0;

            next++;
        }

        return next - i < (score.Level < Expert ? 2 : 3) || next >= tiles.Count - 2 || tiles[next].Section != tiles[i].Section ? 0 : next;
    }

    private double WorthOfVoice(int i) => i < 1 || !IsForOneFinger(tiles[i]) || !IsForOneFinger(tiles[i - 1]) || AfterVoice(i) == 0 ? 0 : tiles[i].Weight;

    private static bool IsForOneFinger(Tile tile) => tile.Shape is TileShape.Short or TileShape.Long;

    private void AddVoice(int i)
    {
        int next = AfterVoice(i);
        bool isLow = tiles[i..next].Average(tile => tile.Key) < tiles[Math.Max(0, i - 8)..Math.Min(tiles.Count, next + 8)].Average(tile => tile.Key);
        tiles[i].Voice = new HeldVoice(tiles[i].At, Math.Min(SoundsUntil(i), tiles[next].At - Breath(i)), isLow ? 3 : 0);
    }

    private bool IsUnderVoice(int i) => tiles.Exists(tile => tile.Voice != null && tile.At <= tiles[i].At && tiles[i].At < tile.Voice.Until);

    private double WorthOfDouble(int i)
    {
        Tile tile = tiles[i];
        if (tile.Shape is TileShape.Slide or TileShape.Big || IsUnderVoice(i) || i < 4 || i >= tiles.Count - 1)
            return 0;

        // A beginner meets one thumb at a time first.
        if (score.Level <= 2 && tile.Section == 0)
            return 0;

        Tile before = tiles[i - 1], next = tiles[i + 1];
        bool marksStar = next.Section != tile.Section || before.Section != tile.Section;
        long near = Math.Max((long)(TileLength(tile) * Together), InTicks(tile, score.Level >= Expert ? 0.15 : 0.2));
        bool free = tile.At - before.End >= near / 2 && tile.At - before.At >= near && Space(i) >= near;
        bool calm = before.Shape is TileShape.Short or TileShape.Long && MayFollow(before, tile) && MayFollow(tile, next);
        return free && calm && !marksStar ? tile.Weight + (tile.Accent ? 3 : 0) + Math.Min(2, tile.Struck - 1) * 1.5 : 0;
    }

    /// <summary>Two pairs in a row are for experts, and even they need a moment between them.</summary>
    private bool MayFollow(Tile first, Tile second) =>
        !first.Doubled && !second.Doubled || score.Level >= Expert && second.At - first.End >= InTicks(second, 0.24);
}
