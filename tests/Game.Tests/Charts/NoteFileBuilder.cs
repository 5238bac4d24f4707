/*
 * Collects events per track and turns them into the bytes of a standard MIDI file. Track must be
 * called first, because Add and the methods built on it write to the latest track. Ticks are
 * absolute and may be added in any order; Build sorts them and writes the differences. Build
 * leaves the collected events alone, so one builder can be built repeatedly.
 */
using System.Text;

namespace Game.Tests.Charts;

/// <summary>Writes small note files event by event.</summary>
sealed class NoteFileBuilder(int ticksPerQuarter = 480)
{
    readonly List<List<(long tick, byte[] bytes)>> tracks = [];

    public NoteFileBuilder Track(string name = "")
    {
        tracks.Add([]);
        return name == "" ? this : Meta(0, 3, Encoding.ASCII.GetBytes(name));
    }

    /// <summary>
    /// The tempo takes three bytes, high byte first: 500,000 becomes 07 A1 20.
    /// </summary>
    public NoteFileBuilder Tempo(long tick, int microseconds) =>
        Meta(tick, 0x51, (byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds);

    public NoteFileBuilder Text(string text) => Meta(0, 1, Encoding.ASCII.GetBytes(text));

    public NoteFileBuilder Meta(long tick, byte kind, params byte[] data) =>
        Add(tick, [0xff, kind, .. Length(data.Length), .. data]);

    public NoteFileBuilder Note(int number, long on, int length, int velocity = 90)
    {
        Add(on, 0x90, (byte)number, (byte)velocity);
        return Add(on + length, 0x80, (byte)number, 0);
    }

    public NoteFileBuilder Add(long tick, params byte[] bytes)
    {
        tracks[^1].Add((tick, bytes));
        return this;
    }

    public byte[] Build()
    {
        var file = new List<byte>();
        file.AddRange("MThd"u8);
        file.AddRange([0, 0, 0, 6, 0, 1, 0, (byte)tracks.Count, (byte)(ticksPerQuarter >> 8), (byte)ticksPerQuarter]);
        foreach (var track in tracks)
        {
            var body = new List<byte>();
            long at = 0;
            // A note's end comes before the next note's start on the same tick.
            foreach (var (tick, bytes) in track.OrderBy(e => e.tick).ThenBy(e => (e.bytes[0] & 0xf0) == 0x90 ? 1 : 0))
            {
                body.AddRange(Length((int)(tick - at)));
                body.AddRange(bytes);
                at = tick;
            }
            // A track has to close with an end-of-track event, here with no delay after the last
            // one.
            body.AddRange([0, 0xff, 0x2f, 0]);
            file.AddRange("MTrk"u8);
            file.AddRange([(byte)(body.Count >> 24), (byte)(body.Count >> 16), (byte)(body.Count >> 8), (byte)body.Count]);
            file.AddRange(body);
        }
        return [.. file];
    }

    /// <summary>
    /// Writes seven bits a byte, high bits first, with the top bit set on all but the last: 480
    /// becomes 83 60. Four bytes hold at most 28 bits.
    /// </summary>
    static IEnumerable<byte> Length(int value)
    {
        for (var shift = 21; shift > 0; shift -= 7)
            if (value >> shift != 0) yield return (byte)(0x80 | (value >> shift & 0x7f));
        yield return (byte)(value & 0x7f);
    }
}
