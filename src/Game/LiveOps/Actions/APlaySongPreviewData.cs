namespace Game.LiveOps;

/// <summary>The same for a preview, which spells it in another way.</summary>
public sealed class APlaySongPreviewData : ActionData
{
    public string songId = "";
}
