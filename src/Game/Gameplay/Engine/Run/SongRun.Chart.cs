using Game.Charts;
using Game.Config;
using Game.Profile;

namespace Game.Gameplay.Engine;

// What the chart says. The song's record in the catalogue stays as it is.
public sealed partial class SongRun
{
    private ConfigSongDataItem? charted;

    /// <summary>What the chart says beside its notes.</summary>
    public ChartContext Chart { get; private set; } = new();

    /// <summary>The song with the sections and speeds of its chart, once that is read.</summary>
    public ConfigSongDataItem? Charted(ConfigSongDataItem? song) => song != null && song.Equals(charted) ? charted : song;

    /// <summary>The chart was read, and is the one to be played.</summary>
    /// <param name="song">The song's record as the chart has changed it.</param>
    public void Take(ConfigSongDataItem song, ChartContext chart)
    {
        (charted, Chart) = (song, chart);
        MidiGeneratorNew.tickPerTile = chart.TickPerTile;
        if (chart.BeatsPerMinute > 0) GlobalService.Instance.CalcSpeedAnimBG(chart.BeatsPerMinute);
    }
}
