/*
 * Reads the mood from four "key=value" parts, which count by their order alone: the keys are never
 * compared. A number that cannot be parsed becomes 0, and an unknown word becomes Neutral.
 */
using System.Globalization;

namespace Game.Charts.Onset;

/// <summary>How lively and how glad the song sounds, written as "arousal=0.4,valence=0.6,a=calm,v=happy".</summary>
public sealed record SongMood
{
    public SongMood(string text)
    {
        var parts = text.Trim().Split(',');
        // Any other number of parts, as in a blank text, leaves the defaults: 0 for both values
        // and the enums' zero members, which for valence is Sad.
        if (parts.Length != 4) return;

        var values = Array.ConvertAll(parts, part => part.Trim().Split('=')[1]);
        _ = float.TryParse(values[0], CultureInfo.InvariantCulture, out var arousal);
        _ = float.TryParse(values[1], CultureInfo.InvariantCulture, out var valence);
        ArousalValue = arousal;
        ValenceValue = valence;
        ArousalType = values[2].ToLowerInvariant() switch { "calm" => ArousalEnum.Calm, "energetic" => ArousalEnum.Energetic, _ => ArousalEnum.Neutral };
        ValenceType = values[3].ToLowerInvariant() switch { "sad" => ValenceEnum.Sad, "happy" => ValenceEnum.Happy, _ => ValenceEnum.Neutral };
    }

    public ArousalEnum ArousalType { get; }
    public float ArousalValue { get; }
    public ValenceEnum ValenceType { get; }
    public float ValenceValue { get; }
}
