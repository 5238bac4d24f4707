using Game.Config;

namespace Game.LiveOps;

/// <summary>The part of a party that features one song after the other.</summary>
public partial class SOTDFeature
{
    /// <summary>That of the active party; none while there is no such party.</summary>
    public static SOTDFeature? Current { get; set; }

    /// <summary>The songs that take turns. They arrive after the party has begun.</summary>
    public List<ConfigSongDataItem> songs = [];

    public DateTime start;

    /// <summary>Seconds that each song has.</summary>
    public int countdown;

    /// <summary>Where the home screen shows the song.</summary>
    public int position;
}
