namespace Game.LiveOps;

/// <summary>An album that the party adds to discovery.</summary>
public sealed class AlbumFeature : BaseFeature
{
    /// <summary>Keys of the table of texts.</summary>
    public string displayNameLocId = "", displayDescriptionLocId = "";

    [PreloadProperty(PropertyType.Image)] public string coverSquareUrl = "", coverSlantUrl = "", backgroundUrl = "", backgroundSpecialUrl = "";

    /// <summary>At the content service.</summary>
    public string playlistId = "";

    public int position;
}
