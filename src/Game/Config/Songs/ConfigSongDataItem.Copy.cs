namespace Game.Config;

public partial class ConfigSongDataItem
{
    /// <summary>A copy into which a chart writes its sections and speeds, so that the catalogue keeps its own.</summary>
    public ConfigSongDataItem ForChart()
    {
        var copy = (ConfigSongDataItem)MemberwiseClone();
        (copy.speedByTempo, copy.speedByHarvex) = (null, 0);
        return copy;
    }

    /// <summary>A copy whose cached lists are read anew. It is offered in every country.</summary>
    public ConfigSongDataItem Clone()
    {
        var copy = (ConfigSongDataItem)MemberwiseClone();
        copy.typeData = ItemSongType.SONG;
        copy.country = "GL";
        copy.rawLevelUnlock = "";
        copy.tmpCover = "";
        copy.autoContentSpeed = 0;
        copy.fakePackid = 0;
        copy.decade = "";
        copy.IsBlueprint = false;
        copy.reco_song_ids = null;
        copy.reco_playlist_global_v1 = null;
        copy.idToString = null;
        copy.types_S = SongTypes.NONE;
        copy.songTrackClip = autoSongTrackClip ? songTrackClip : null;
        copy.songTrackSpeed = null;
        copy.songTrackClipScaled = null;
        copy.songGenres = null;
        copy.songCountry = null;
        return copy;
    }
}
