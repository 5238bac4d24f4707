namespace Game.LiveOps;

/// <summary>A song of the catalogue, by its number.</summary>
public sealed class APlaySongData : ActionData
{
    public string songID = "";
}
