using System.Runtime.InteropServices;
using Songs.Charts;
using Songs.Music;
using Songs.Scores;

namespace Songs.Recordings;

/// <summary>Has FluidSynth play sounds into memory: 44,100 stereo frames a second, left and right in turn.</summary>
public static class Synth
{
    public const int Rate = 44100;

    /// <summary>A tenth of a millisecond: the notes are written by the clock, so that no tempo arithmetic comes between.</summary>
    private const int TicksPerSecond = 10000;

    public static string SoundFont { get; set; } = "/usr/share/sounds/sf2/FluidR3_GM.sf2";

    public static float[] Render(IReadOnlyList<Part> parts, IEnumerable<Sound> sounds, double seconds, double room = 0.62, double echo = 1)
    {
        string folder = Directory.CreateTempSubdirectory("song").FullName;
        try
        {
            string notes = Path.Combine(folder, "notes.mid");
            string raw = Path.Combine(folder, "sound.raw");
            File.WriteAllBytes(notes, WriteNotes(parts, sounds, seconds));
            Tool.Run("fluidsynth", "-ni", "-q", "-r", $"{Rate}", "-g", "0.35", "-R", "1", "-C", "0",
                "-o", $"synth.reverb.room-size={room}", "-o", "synth.reverb.damp=0.35", "-o", "synth.reverb.width=0.9", "-o", $"synth.reverb.level={echo}",
                "-o", "synth.polyphony=1024", "-o", "synth.cpu-cores=1", "-O", "float", "-T", "raw", "-F", raw, SoundFont, notes);

            float[] samples = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(raw)).ToArray();
            Array.Resize(ref samples, (int)(seconds * Rate) * 2);
            return samples;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    public static byte[] WriteNotes(IReadOnlyList<Part> parts, IEnumerable<Sound> sounds, double seconds)
    {
        var file = new NoteFile(TicksPerSecond);
        NoteFile.Track track = file.AddTrack("");
        track.Tempo(0, 1_000_000);

        int[] channels = new int[parts.Count];
        int next = 0;
        for (int i = 0; i < parts.Count; i++)
        {
            Instrument instrument = parts[i].Instrument;
            int channel = channels[i] = instrument.IsDrum ? 9 : next++ is var free && free >= 9 ? free + 1 : free;
            if (channel > 15)
                throw new InvalidOperationException("more than 15 instruments play in one song");

            if (!instrument.IsDrum || parts[i].Program > 0)
                track.Program(0, channel, parts[i].Program);

            track.Control(0, channel, 10, instrument.Pan);
            track.Control(0, channel, 91, instrument.Echo);
            foreach ((double at, int value) in parts[i].Loudness)
                track.Control((long)(Math.Max(0, at - 0.01) * TicksPerSecond), channel, 7, value);
        }

        foreach (Sound sound in Untangle(sounds))
        {
            long on = (long)Math.Round(sound.At * TicksPerSecond);
            long off = Math.Max(on + 100, (long)Math.Round((sound.At + sound.Length) * TicksPerSecond));
            track.Note(on, off, channels[sound.Part], sound.Key, sound.Velocity);
        }

        // The synthesiser stops with the last event, so one waits at the very end.
        track.Control((long)(seconds * TicksPerSecond) + TicksPerSecond, 0, 11, 127);
        return file.ToBytes();
    }

    /// <summary>A key struck again while it still sounds would be silenced by the first note's end: the first ends sooner.</summary>
    private static IEnumerable<Sound> Untangle(IEnumerable<Sound> sounds)
    {
        foreach (var key in sounds.GroupBy(sound => (sound.Part, sound.Key)))
        {
            Sound[] inOrder = [.. key.OrderBy(sound => sound.At).ThenByDescending(sound => sound.Velocity)];
            for (int i = 0; i < inOrder.Length; i++)
            {
                if (i > 0 && inOrder[i].At - inOrder[i - 1].At < 0.005)
                    continue;

                double room = i + 1 < inOrder.Length ? inOrder[i + 1].At - inOrder[i].At - 0.002 : double.MaxValue;
                yield return inOrder[i] with { Length = Math.Min(inOrder[i].Length, room < 0.003 ? double.MaxValue : room) };
            }
        }
    }
}
