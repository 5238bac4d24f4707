namespace Game.LiveOps;

/// <summary>A card that tells of the party and leads to it. Its pictures may take turns.</summary>
public sealed class AlbumPromoFeature : BaseFeature
{
    /// <summary>That of the active party; none while there is no such party.</summary>
    public static AlbumPromoFeature? Current { get; set; }

    public string logoUrl = "", buttonImgUrl = "", listBackgroundUrl = "", layoutType = "", descriptionColor = "", textButtonColor = "";

    /// <summary>Keys of the table of texts.</summary>
    public string featureName = "", description = "", buttonContent = "";

    /// <summary>An action document.</summary>
    public string buttonAction = "";

    /// <summary>Seconds that each picture has; 0 for the first one alone.</summary>
    public int backgroundCycleTime;

    public int position;

    internal DateTime startAt;

    public string PartyId { get; internal set; } = "";

    /// <summary>Which of so many pictures has its turn.</summary>
    public int TurnOf(int pictures, DateTime now) =>
        pictures == 0 || backgroundCycleTime < 1 || now <= startAt ? 0 : (int)((long)(now - startAt).TotalSeconds / backgroundCycleTime % pictures);
}
