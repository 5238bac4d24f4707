using Songs.Scores;

namespace Songs.Music;

/// <summary>Plays a score: the melody with the dynamics of a pianist, and the band under it by its patterns.</summary>
public static class Arranger
{
    private const int SpeakingLoudness = 112;

    /// <summary>Each note reaches a little into the next, as fingers do.</summary>
    private const double Legato = 1.04;

    /// <summary>Seconds between two strokes of a trill.</summary>
    private const double TrillStroke = 0.075;

    /// <summary>The tune lies on top of a chord; the fingers below it press more softly.</summary>
    private const int InnerVoice = 11;

    public static Performance Play(Score score)
    {
        var performance = new Performance { Score = score, Tempo = new TempoMap(score.Swing) };
        double now = 0;
        foreach (Section section in score.Sections)
        {
            performance.SectionStarts.Add(now);
            foreach (Passage passage in section.Passages)
            {
                performance.Passages.Add((now, passage));
                SetTempo(performance, passage, now, score.Tempo * section.Speed * passage.Tempo);
                PlayMelody(performance, passage, now);
                if (passage.Band != null)
                    PlayBand(performance, passage with { Phrase = Move(passage.Phrase, passage.Shift) }, now);

                now += passage.Phrase.Length;
            }
        }

        performance.Length = now;
        performance.Melody.Sort((a, b) => a.At != b.At ? a.At.CompareTo(b.At) : b.Key.CompareTo(a.Key));
        return performance;
    }

    /// <summary>The harmonies in another key; the melody moves by itself.</summary>
    private static Phrase Move(Phrase phrase, int semitones) => semitones == 0 ? phrase
        : phrase with { Harmonies = [.. phrase.Harmonies.Select(harmony => harmony with { Chord = harmony.Chord.Transposed(semitones) })] };

    /// <summary>A passage that slows down does so over its last two bars, a little with every beat.</summary>
    private static void SetTempo(Performance performance, Passage passage, double start, double tempo)
    {
        performance.Tempo.Change(start, tempo);
        double beat = performance.Score.Beat;
        int beats = passage.Slows == 1 ? 0 : (int)Math.Round(2 * performance.Score.Bar / beat);
        for (int i = 1; i <= beats; i++)
        {
            double way = (double)i / beats;
            performance.Tempo.Change(start + passage.Phrase.Length - (beats - i + 1) * beat, tempo * (1 - (1 - passage.Slows) * way * way));
        }
    }

    private static void PlayMelody(Performance performance, Passage passage, double start)
    {
        Phrase phrase = passage.Phrase;
        int lead = PartOf(performance, passage.Lead, Part.LeadSeat, start, SpeakingLoudness);
        int also = passage.Also == null ? -1 : PartOf(performance, passage.Also, Part.AlsoSeat, start, passage.AlsoLoudness);
        foreach (Tone tone in phrase.Melody)
        {
            double at = start + tone.At;
            int velocity = Velocity(performance.Score, passage, tone);
            if (tone.IsGrace)
                velocity -= InnerVoice;
            else if (!tone.Under && phrase.Melody.Any(other => other.At == tone.At && other.Key > tone.Key && !other.Under))
                velocity -= InnerVoice;

            int key = tone.Key + passage.Shift + passage.Octave;
            if (tone.Trill > 0)
            {
                PlayTrill(performance, tone, at, lead, key, velocity);
                if (!passage.Silent)
                    performance.Melody.Add(tone with { At = at, Key = key });
                continue;
            }

            double length = tone.Length * Legato;
            if (tone.At >= 0 && !tone.IsGrace && (phrase.Pedal || tone.Under))
                length = Math.Max(length, NextChange(phrase, tone.At, performance.Score.Bar) - tone.At);

            Add(performance, at, length, lead, key, velocity);
            if (passage.Double is { } interval && !tone.Under)
                Add(performance, at, tone.Length, lead, key + interval, velocity - 14);
            if (also >= 0 && !tone.Under)
                Add(performance, at, tone.Length, also, key, velocity - 10);
            if (!passage.Silent && !tone.IsGrace)
                performance.Melody.Add(tone with { At = at, Key = key });
        }
    }

    /// <summary>The note and the one above it take turns, as evenly as the length allows, and end on the lower.</summary>
    private static void PlayTrill(Performance performance, Tone tone, double at, int part, int key, int velocity)
    {
        double beat = TrillStroke / performance.Tempo.SecondsPerQuarter(at);
        int strokes = Math.Max(1, (int)(tone.Length / beat) / 2 * 2 + 1);
        for (int i = 0; i < strokes; i++)
            Add(performance, at + tone.Length * i / strokes, tone.Length / strokes, part, key + (i % 2 == 0 ? 0 : tone.Trill), velocity - (i == 0 ? 0 : 8));
    }

    /// <summary>Louder toward the middle of the phrase, on the beats, and for high notes.</summary>
    private static int Velocity(Score score, Passage passage, Tone tone)
    {
        double way = Math.Clamp(tone.At / passage.Phrase.Length, 0, 1);
        double loud = passage.LoudFrom + (passage.LoudTo - passage.LoudFrom) * way;
        double inBar = ((tone.At % score.Bar) + score.Bar) % score.Bar;
        double beat = inBar < 1e-6 ? 6 : inBar % score.Beat < 1e-6 ? 2 : -4;
        double swell = 5 * Math.Sin(Math.PI * (way * Math.Max(1, Math.Round(passage.Phrase.Length / score.Bar / 4)) % 1));
        double height = Math.Clamp((tone.Key + passage.Shift + passage.Octave - 72) * 0.4, -6, 6);
        return (int)Math.Clamp(48 + loud * 0.56 + beat + swell + height + (tone.Accent ? 9 : 0) - (tone.Under ? 16 : 0), 20, 127);
    }

    private static void PlayBand(Performance performance, Passage passage, double start)
    {
        var seats = new Dictionary<Instrument, int>();
        foreach (Player player in passage.Band!.Players)
        {
            int seat = seats[player.Instrument] = seats.GetValueOrDefault(player.Instrument) + 1;
            PlayPattern(performance, passage, start, player, seat);
        }
    }

    private static void PlayPattern(Performance performance, Passage passage, double start, Player player, int seat)
    {
        double bar = performance.Score.Bar;
        Instrument instrument = player.Instrument;
        int part = PartOf(performance, instrument, seat, start, instrument.IsDrum ? 127 : player.Loudness);
        int bars = (int)Math.Round(passage.Phrase.Length / bar);

        for (int i = 0; i < bars; i++)
        {
            string[] steps = player.Bars[i % player.Bars.Count];
            for (int step = 0; step < steps.Length; step++)
            {
                if (steps[step] is "." or "-")
                    continue;

                int held = Held(player, i, step, bars);
                double at = i * bar + bar * step / steps.Length;
                double length = bar * held / steps.Length;
                double loud = passage.LoudFrom + (passage.LoudTo - passage.LoudFrom) * at / passage.Phrase.Length;
                bool onBeat = bar * step / steps.Length % performance.Score.Beat < 1e-6;
                int stress = steps[step].Contains('!') ? 14 : step == 0 ? 6 : onBeat ? 0 : -5;
                int velocity = (int)(44 + loud * 0.46 + stress + Sway(i, step));
                if (instrument.IsDrum)
                {
                    velocity = (int)((velocity + (steps[step] == "o" ? -26 : 0)) * player.Loudness / 85.0);
                    Add(performance, start + at, 0.2, part, instrument.DrumKey, velocity);
                    continue;
                }

                if (player.Rings)
                    length = Math.Max(length, NextChange(passage.Phrase, at, bar) - at);

                PlayStep(performance, passage.Phrase, start, at, length, steps[step], player, part, velocity);
            }
        }
    }

    /// <summary>How many steps a stroke lasts; it may be held over the bar line.</summary>
    private static int Held(Player player, int bar, int step, int bars)
    {
        int steps = player.Bars[bar % player.Bars.Count].Length, next = step + 1;
        while (bar + next / steps < bars)
        {
            string[] there = player.Bars[(bar + next / steps) % player.Bars.Count];
            if (there.Length != steps || there[next % steps] != "-")
                break;

            next++;
        }

        return next - step;
    }

    /// <summary>No hand strikes twice alike: up to two steps of loudness more or less, the same in every recording.</summary>
    private static int Sway(int bar, int step) => (bar * 7 + step * 3 + bar * step) % 5 - 2;

    /// <summary>Plays one step of a pattern; where the harmony moves on while it is held, it moves along.</summary>
    private static void PlayStep(Performance performance, Phrase phrase, double start, double at, double length, string step, Player player, int part, int velocity)
    {
        for (double end = at + length, next; at < end - 1e-6; at = next)
        {
            next = Math.Min(end, NextChange(phrase, at, performance.Score.Bar));
            while (next < end && ChordAt(phrase, next) == ChordAt(phrase, at))
                next = Math.Min(end, NextChange(phrase, next, performance.Score.Bar));

            if (ChordAt(phrase, at) is not { } harmony)
                continue;

            foreach (int key in step.SelectMany(name => Keys(harmony, player.Floor, name)))
                Add(performance, start + at, (next - at) * 0.97, part, key, velocity);
        }
    }

    private static IEnumerable<int> Keys(Chord chord, int floor, char name) => name switch
    {
        >= 'a' and <= 'g' => [chord.CloseTone(floor, name - 'a')],
        >= '0' and <= '9' => [chord.ToneFrom(floor, name - '0')],
        _ => chord.RiffTones(floor, name),
    };

    private static Chord? ChordAt(Phrase phrase, double at)
    {
        Chord? found = null;
        foreach (Harmony harmony in phrase.Harmonies)
        {
            if (harmony.At <= at + 1e-6)
                found = harmony.Chord;
        }

        return found;
    }

    private static double NextChange(Phrase phrase, double at, double bar)
    {
        double end = (Math.Floor(at / bar + 1e-6) + 1) * bar;
        foreach (Harmony harmony in phrase.Harmonies)
        {
            if (harmony.At > at + 1e-6)
                return Math.Min(end, harmony.At);
        }

        return end;
    }

    private static int PartOf(Performance performance, Instrument instrument, int seat, double start, int loudness)
    {
        int index = performance.Parts.FindIndex(part => part.Instrument.IsDrum ? instrument.IsDrum : part.Instrument == instrument && part.Seat == seat);
        if (index < 0)
        {
            index = performance.Parts.Count;
            performance.Parts.Add(new Part(instrument, seat) { Program = instrument.IsDrum ? performance.Score.Kit : instrument.Program });
        }

        Part found = performance.Parts[index];
        if (found.Loudness.Count == 0 || found.Loudness[^1].Value != loudness)
            found.Loudness.Add((performance.Tempo.SecondsAt(start), loudness));

        return index;
    }

    private static void Add(Performance performance, double at, double length, int part, int key, int velocity)
    {
        double from = performance.Tempo.SecondsAt(at);
        performance.Sounds.Add(new Sound(Math.Max(0, from - performance.Parts[part].Instrument.Ahead), performance.Tempo.SecondsAt(at + length) - from, part, key, Math.Clamp(velocity, 1, 127)));
    }
}
