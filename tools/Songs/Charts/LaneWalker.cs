using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>
/// Lays the tiles on the four lanes so that they rise and fall with the melody and fit two thumbs.
/// Every pair of neighbours has a price; the cheapest way through the whole song is taken.
/// </summary>
public sealed class LaneWalker(Performance performance, List<Tile> tiles)
{
    private const int Lanes = 4;
    private const double Impossible = 1e12;

    public void Walk()
    {
        double[] heights = [.. Enumerable.Range(0, tiles.Count).Select(Height)];
        double[,] cost = new double[tiles.Count, Lanes];
        int[,] from = new int[tiles.Count, Lanes];
        for (int i = 0; i < tiles.Count; i++)
        {
            for (int lane = 0; lane < Lanes; lane++)
            {
                cost[i, lane] = Impossible;
                if (tiles[i].Shape == TileShape.Big && lane != 1 || IsHeld(i, lane) || !MayLie(tiles[i], lane))
                    continue;

                for (int last = 0; last < (i == 0 ? 1 : Lanes); last++)
                {
                    double price = Math.Abs(lane - heights[i]) * 1.6 + (i == 0 ? 0 : cost[i - 1, last] + Price(i, last, lane));
                    if (price < cost[i, lane])
                        (cost[i, lane], from[i, lane]) = (price, last);
                }
            }
        }

        int end = Enumerable.Range(0, Lanes).MinBy(lane => cost[tiles.Count - 1, lane]);
        for (int i = tiles.Count - 1; i >= 0; i--)
        {
            tiles[i].Lane = end;
            end = from[i, end];
        }

        for (int i = 0; i < tiles.Count; i++)
            Bend(i);
    }

    /// <summary>Whether a second voice lies on this lane at the time of the tile, or just before and after it.</summary>
    private bool IsHeld(int i, int lane)
    {
        for (int near = Math.Max(0, i - 12); near < Math.Min(tiles.Count, i + 2); near++)
        {
            if (tiles[near].Voice is { } voice && voice.Lane == lane && (near == i + 1 || tiles[i].At >= voice.At && tiles[i - 1].At < voice.Until))
                return true;
        }

        return false;
    }

    /// <summary>In the older charts a pair reaches from the second lane to the fourth: the first stands for another kind of tile.</summary>
    private bool MayLie(Tile tile, int lane) => !tile.Doubled || performance.Score.Chart != ChartKind.Older || lane % 2 == 1;

    private double Price(int i, int last, int lane)
    {
        Tile before = tiles[i - 1], tile = tiles[i];
        // In a chart of onsets a tile lies beside the one before it, or at the other edge.
        if (performance.Score.Chart == ChartKind.Onsets && (lane + last) % 2 == 0)
            return Impossible;

        double seconds = performance.Tempo.SecondsAt((double)tile.At / TileChooser.TicksPerQuarter)
            - performance.Tempo.SecondsAt((double)before.End / TileChooser.TicksPerQuarter);

        double price = 0;
        bool clash = lane == last || before.Doubled && (last + 2) % Lanes == lane || tile.Doubled && (lane + 2) % Lanes == last;
        if (before.Shape == TileShape.Big)
            clash |= lane == 2;
        if (tile.Shape == TileShape.Big)
            clash |= last == 2;
        if (clash)
            price += seconds < 0.6 ? 60 : tile.Key == before.Key ? 4 : 12;

        int rise = Math.Sign(tile.Key - before.Key);
        if (rise != 0 && Math.Sign(lane - last) != rise)
            price += 3;

        int wide = Math.Abs(tile.Key - before.Key) switch { 0 => 1, <= 2 => 1, <= 7 => 2, _ => 3 };
        price += Math.Abs(Math.Abs(lane - last) - wide) * 0.8;

        // Quick neighbours go to different hands.
        if (seconds < 0.26 && lane / 2 == last / 2)
            price += 2;

        return price;
    }

    /// <summary>Where the note lies between the lowest and the highest around it, as a place from the first lane to the last.</summary>
    private double Height(int i)
    {
        int[] around = [.. tiles.Skip(i - 7).Take(15).Select(tile => tile.Key)];
        int lowest = around.Min(), span = Math.Max(4, around.Max() - lowest);
        return (Lanes - 1.0) * (tiles[i].Key - lowest) / span;
    }

    /// <summary>A slide leans one lane at a time toward where the melody goes.</summary>
    private void Bend(int i)
    {
        Tile tile = tiles[i];
        int lane = tile.Lane;
        int way = i + 1 < tiles.Count && tiles[i + 1].Key < tile.Key ? -1 : 1;
        for (int corner = 0; corner < tile.Path.Count; corner++)
        {
            if (lane + way is < 0 or >= Lanes)
                way = -way;

            lane += way;
            if (i + 1 < tiles.Count && corner == tile.Path.Count - 1 && lane == tiles[i + 1].Lane && lane - way != tiles[i + 1].Lane && lane - 2 * way is >= 0 and < Lanes)
                lane -= 2 * way;

            tile.Path[corner] = (tile.Path[corner].Until, lane);
            way = -way;
        }
    }
}
