/*
 * Fills Drums while the record is built: the constructor cuts the text into hits, and GetDrumType
 * picks the drum by the first two letters of each.
 */
using System.Globalization;

namespace Game.Charts.Onset;

/// <summary>A drum onset with the drums that were hit in it, written as "BD0.9|SD0.4".</summary>
public sealed record DrumData : NoteData
{
    public DrumData(float time, float duration, float power, int confidence, string extra) : base(time, duration, power, confidence)
    {
        Channel = NoteChannel.Drum;
        Extra = extra;
        if (string.IsNullOrWhiteSpace(extra)) return;
        // "SD0.4" adds Snare with 0.4. A hit whose rest is no number is skipped; one shorter than
        // two characters makes AsSpan throw.
        foreach (var hit in extra.Split('|', StringSplitOptions.RemoveEmptyEntries))
            if (float.TryParse(hit.AsSpan(2), CultureInfo.InvariantCulture, out var strength))
                Drums.Add((GetDrumType(hit), strength));
    }

    public List<(DrumType type, float strength)> Drums { get; } = [];

    public static DrumType GetDrumType(string hit) => hit[..2] switch
    {
        "BD" => DrumType.Bass,
        "CL" => DrumType.Clap,
        "SD" => DrumType.Snare,
        "TD" => DrumType.Toms,
        "HC" => DrumType.HatClose,
        "HO" => DrumType.HatOpen,
        "CR" => DrumType.CymbalRide,
        "CC" => DrumType.CymbalCrash,
        _ => DrumType.Others,
    };
}
