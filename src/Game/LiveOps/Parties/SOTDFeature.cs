using System.Text.Json.Serialization;
using Game.Config;

namespace Game.LiveOps;

/// <summary>The part of a party that features one song after the other.</summary>
public sealed class SOTDFeature : BaseFeature
{
    /// <summary>That of the active party; none while there is no such party.</summary>
    public static SOTDFeature? Current { get; set; }

    /// <summary>The songs that take turns. They arrive after the party has begun.</summary>
    [JsonIgnore] public List<ConfigSongDataItem> songs = [];

    [JsonIgnore] public DateTime start;

    /// <summary>At the content service.</summary>
    public string playlistId = "";

    /// <summary>Seconds that each song has.</summary>
    public int countdown;

    /// <summary>Where the home screen shows the song.</summary>
    public int position;

    /// <summary>Keys of the table of texts.</summary>
    public string featureName = "", albumName = "";
}
