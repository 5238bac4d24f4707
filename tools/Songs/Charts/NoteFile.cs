using System.Text;

namespace Songs.Charts;

/// <summary>Writes a Standard MIDI File of format 1. Events of one track may be added in any order.</summary>
public sealed class NoteFile(int ticksPerQuarter)
{
    private readonly List<Track> tracks = [];

    public Track AddTrack(string name)
    {
        var track = new Track();
        if (name.Length > 0)
            track.Meta(0, 0x03, Encoding.ASCII.GetBytes(name));

        tracks.Add(track);
        return track;
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        stream.Write("MThd"u8);
        WriteNumber(stream, 6, 4);
        WriteNumber(stream, 1, 2);
        WriteNumber(stream, tracks.Count, 2);
        WriteNumber(stream, ticksPerQuarter, 2);
        foreach (Track track in tracks)
        {
            byte[] data = track.ToBytes();
            stream.Write("MTrk"u8);
            WriteNumber(stream, data.Length, 4);
            stream.Write(data);
        }

        return stream.ToArray();
    }

    private static void WriteNumber(Stream stream, int value, int bytes)
    {
        for (int shift = (bytes - 1) * 8; shift >= 0; shift -= 8)
            stream.WriteByte((byte)(value >> shift));
    }

    public sealed class Track
    {
        private readonly List<(long Tick, int Order, byte[] Data)> events = [];

        public void Meta(long tick, byte kind, byte[] data) => events.Add((tick, 0, [0xFF, kind, .. Length(data.Length), .. data]));

        public void Tempo(long tick, int microseconds) =>
            Meta(tick, 0x51, [(byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds]);

        public void Control(long tick, int channel, int controller, int value) =>
            events.Add((tick, 1, [(byte)(0xB0 | channel), (byte)controller, (byte)value]));

        public void Program(long tick, int channel, int program) => events.Add((tick, 1, [(byte)(0xC0 | channel), (byte)program]));

        public void Note(long on, long off, int channel, int key, int velocity)
        {
            events.Add((on, 3, [(byte)(0x90 | channel), (byte)key, (byte)velocity]));
            events.Add((off, 2, [(byte)(0x80 | channel), (byte)key, 64]));
        }

        internal byte[] ToBytes()
        {
            using var stream = new MemoryStream();
            long last = 0;
            foreach ((long tick, _, byte[] data) in events.OrderBy(e => e.Tick).ThenBy(e => e.Order))
            {
                stream.Write(Length((int)(tick - last)));
                stream.Write(data);
                last = tick;
            }

            stream.Write([0, 0xFF, 0x2F, 0]);
            return stream.ToArray();
        }

        private static byte[] Length(int value)
        {
            var bytes = new List<byte> { (byte)(value & 0x7F) };
            while ((value >>= 7) > 0)
                bytes.Insert(0, (byte)(value & 0x7F | 0x80));

            return [.. bytes];
        }
    }
}
