using Game.Config;
using Stage.Storage;

namespace Game.Charts;

/// <summary>What the configuration lets a chart contain. A generator reads it once, so a chart is all of one piece.</summary>
public sealed record ChartOptions
{
    /// <summary>The preference with a bit for each kind of tile that was explained.</summary>
    public const string TutorialsShownKey = "music_tut";

    public bool MoodChange { get; init; } = true;
    /// <summary>The scroll speed follows the tempo.</summary>
    public bool TempoFollow { get; init; } = true;
    /// <summary>Loud notes become dual tiles, and lanes follow the motif track.</summary>
    public bool Intensity { get; init; } = true;
    public bool CompanionTile { get; init; } = true;
    public bool SliderTile { get; init; } = true;
    public bool BigTile { get; init; } = true;
    public bool LongDotTile { get; init; } = true;
    /// <summary>Every note keeps the lane that the file gives it.</summary>
    public bool ForceLanes { get; init; }
    /// <summary>Bits of the tile kinds that the player was taught: 1 slide, 2 companion, 4 big tile.</summary>
    public int TutorialsShown { get; init; }
    /// <summary>Seconds between two onsets of a song that sets no spacing of its own.</summary>
    public float MinimumSpacing { get; init; } = 0.15f;

    /// <summary>What this player's configuration says now.</summary>
    public static ChartOptions FromConfiguration()
    {
        var tiles = ConfigManager.Instance.configsFrb?.MusicalizationConfig ?? new NewGameplayConfig();
        return new ChartOptions
        {
            MoodChange = tiles.MoodChange.IsEnable(),
            TempoFollow = tiles.TempoFollow.IsEnable(),
            Intensity = tiles.Intensity.IsEnable(),
            CompanionTile = tiles.CompanionTile.IsEnable(),
            SliderTile = tiles.SliderTile.IsEnable(),
            BigTile = tiles.BigTile.IsEnable(),
            LongDotTile = tiles.LongDotTile.IsEnable(),
            ForceLanes = tiles.forceFullMotif || ABTestManager.Instance.ABTestVDK.forceMotif,
            TutorialsShown = Preferences.GetInt(TutorialsShownKey),
            MinimumSpacing = ConfigManager.Instance.spinoffConfig?.limitTimePush ?? 0.15f,
        };
    }
}
