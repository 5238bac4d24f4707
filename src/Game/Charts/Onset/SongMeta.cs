namespace Game.Charts.Onset;

/// <summary>What the analysis says about the song as a whole.</summary>
public sealed record SongMeta(string HarvexVersion, int BPM, float Duration, float OnsetPerSec, int DominantSegment,
    List<float> PowerFreq, string Meta, List<SongGenre>? Genres, SongMood Mood, string Instrument);
