using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>Gives the chosen tiles their shapes: held notes, doubles on accents, slides over moving lines, big tiles over repeated notes.</summary>
public sealed class TileShaper(Performance performance, List<Tile> tiles, long tileLength)
{
    private readonly Score score = performance.Score;

    public void Shape()
    {
        // The rarest shapes choose first.
        Pick(score.Bigs, CanBeBig, MakeBig);
        Pick(score.Slides, CanSlide, MakeSlide);
        for (int i = 0; i < tiles.Count; i++)
            Hold(i);

        Pick(score.Doubles, CanBeDouble, i => tiles[i].Doubled = true);
    }

    /// <summary>Lets the best candidate of every so many bars take the shape.</summary>
    private void Pick(int bars, Func<int, double> worth, Action<int> take)
    {
        if (bars == 0)
            return;

        long window = TileChooser.Ticks(score.Bar * bars);
        foreach (var group in Enumerable.Range(0, tiles.Count).GroupBy(i => tiles[i].At / window))
        {
            int best = group.MaxBy(worth);
            if (worth(best) > 0)
                take(best);
        }
    }

    private long Space(int i) => i + 1 < tiles.Count ? tiles[i + 1].At - tiles[i].At : tiles[i].Sounding;

    private long InTicks(Tile tile, double seconds) =>
        TileChooser.Ticks(seconds / performance.Tempo.SecondsPerQuarter((double)tile.At / TileChooser.TicksPerQuarter));

    private Tone[] Passed(int i) =>
        [.. performance.Melody.Where(tone => TileChooser.Ticks(tone.At) > tiles[i].At + 10 && TileChooser.Ticks(tone.At) < tiles[i].At + Space(i) - 10)];

    private bool IsPlain(int i) => i >= 0 && i < tiles.Count && tiles[i].Shape == TileShape.Short && !tiles[i].Doubled;

    /// <summary>The longest hold that still leaves the next tile room.</summary>
    private long Room(int i) => Space(i) - Math.Max(tileLength / 2, InTicks(tiles[i], 0.14));

    private void Hold(int i)
    {
        Tile tile = tiles[i];
        if (tile.Shape != TileShape.Short)
            return;

        long held = Math.Min(tile.Sounding, Math.Min(Room(i), InTicks(tile, 3)));
        if (held < tileLength * 1.4 || held < InTicks(tile, 0.45))
            return;

        tile.Shape = TileShape.Long;
        tile.Held = held;
    }

    private double CanBeDouble(int i)
    {
        Tile tile = tiles[i];
        bool marksStar = i + 1 < tiles.Count && tiles[i + 1].Section != tile.Section || i > 0 && tiles[i - 1].Section != tile.Section;
        if (tile.Shape is TileShape.Slide or TileShape.Big || i < 4 || i >= tiles.Count - 1 || marksStar)
            return 0;

        long near = Math.Max(tileLength, InTicks(tile, 0.24));
        bool free = tile.At - tiles[i - 1].End >= near / 2 && tile.At - tiles[i - 1].At >= near && Space(i) >= near;
        bool calm = tiles[i - 1].Shape is not TileShape.Big and not TileShape.Slide;
        return free && calm ? tile.Weight + (tile.Accent ? 3 : 0) : 0;
    }

    private double CanSlide(int i)
    {
        Tile tile = tiles[i];
        long length = Math.Min(Room(i), InTicks(tile, 2.4));
        if (!IsPlain(i) || i < 6 || i >= tiles.Count - 2 || length < tileLength * 2.8 || length < InTicks(tile, 0.7) || tiles[i + 1].Section != tile.Section)
            return 0;

        return 1 + Passed(i).Length + Math.Abs(tiles[i + 1].Key - tile.Key) * 0.05;
    }

    private void MakeSlide(int i)
    {
        Tile tile = tiles[i];
        tile.Shape = TileShape.Slide;
        tile.Held = Math.Min(Room(i), InTicks(tile, 2.4));
        int corners = tile.Held >= tileLength * 4.2 ? 2 : 1;
        for (int corner = 1; corner <= corners; corner++)
            tile.Path.Add((tile.At + tile.Held * corner / corners, 0));
    }

    private double CanBeBig(int i)
    {
        Tile tile = tiles[i];
        if (!IsPlain(i) || i < 8 || i >= tiles.Count - 3 || tiles[i + 1].Section != tile.Section || BigLength(i) < InTicks(tile, 0.75))
            return 0;

        return 1 + Passed(i).Count(tone => tone.Key == tile.Key) * 2 + Passed(i).Length * 0.5;
    }

    /// <summary>The lanes stand still a moment longer than a big tile lasts, and the next tile needs its own length.</summary>
    private long BigLength(int i) => Math.Min(Space(i) - tileLength - InTicks(tiles[i], 0.25), InTicks(tiles[i], 1.8));

    private void MakeBig(int i)
    {
        tiles[i].Shape = TileShape.Big;
        tiles[i].Held = BigLength(i);
    }
}
