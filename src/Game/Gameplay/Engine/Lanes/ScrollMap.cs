using Game.Charts;

namespace Game.Gameplay.Engine;

/// <summary>
/// Where every moment of a song lies on the lanes: the way they have travelled by then, whatever sections, changes of tempo and big
/// tiles do to their speed. Whoever places, moves or judges tiles asks here.
/// </summary>
/// <remarks>Times are seconds of play: those of the chart divided by the speed at which the song is played.</remarks>
public sealed class ScrollMap
{
    /// <summary>The lanes slow down this long before a big tile is due, in chart seconds.</summary>
    public const float BigTileLead = 0.2f;

    /// <summary>What is left of the speed while a big tile is tapped.</summary>
    private const double BigTilePace = 0.2;

    private readonly List<Piece> pieces = [new Piece(0, 0, 0)];
    private readonly List<double> turns = [];
    private readonly List<(double From, double To)> bigTiles = [];

    /// <summary>A stretch of even speed, up to the start of the next one.</summary>
    private readonly record struct Piece(double Start, double Way, double Speed);

    /// <param name="scale">How many times as fast as recorded the song is played.</param>
    /// <param name="sectionStarts">In seconds of play.</param>
    /// <param name="sectionSpeed">The factor of the section with that number.</param>
    /// <param name="tempo">Speeds from chart times on; without any, <paramref name="speed"/> holds throughout.</param>
    public void Build(double speed, double scale, IReadOnlyList<float> sectionStarts, Func<int, float> sectionSpeed,
        IReadOnlyList<(float time, float speed)>? tempo, IReadOnlyList<NoteData> notes)
    {
        bigTiles.Clear();
        turns.Clear();
        turns.Add(0);
        foreach (var note in notes)
        {
            if (note.type != NoteDataType.Big_Tile) continue;
            var from = (note.timeAppearScaleApplied - BigTileLead) / scale;
            var to = (note.timeAppearScaleApplied + note.durationScaleApplied) / scale;
            bigTiles.Add((from, to));
            turns.Add(from);
            turns.Add(to);
        }
        foreach (var start in sectionStarts) turns.Add(start);
        foreach (var change in tempo ?? []) turns.Add(change.time / scale);
        turns.Sort();

        pieces.Clear();
        double way = 0, last = 0;
        foreach (var turn in turns)
        {
            if (turn < 0 || (pieces.Count > 0 && turn <= last)) continue;
            if (pieces.Count > 0) way += (turn - last) * pieces[^1].Speed;
            pieces.Add(new Piece(turn, way, SpeedFrom(turn)));
            last = turn;
        }

        double SpeedFrom(double time)
        {
            var section = 0;
            for (var i = 1; i < sectionStarts.Count; i++)
                if (sectionStarts[i] <= time) section = i;
            var now = speed;
            foreach (var change in tempo ?? [])
                if (change.time / scale <= time) now = change.speed;
            now *= sectionSpeed(section) * scale;
            foreach (var (from, to) in bigTiles)
                if (from <= time && time < to) return now * BigTilePace;
            return now;
        }
    }

    /// <summary>The way from the song's start to a moment of it; negative before the start.</summary>
    public double WayAt(double time)
    {
        var piece = At(time);
        return piece.Way + (time - piece.Start) * piece.Speed;
    }

    public double Between(double from, double to) => WayAt(to) - WayAt(from);

    public double SpeedAt(double time) => At(time).Speed;

    private Piece At(double time)
    {
        int low = 0, high = pieces.Count - 1;
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (pieces[middle].Start <= time) low = middle;
            else high = middle - 1;
        }
        return pieces[low];
    }
}
