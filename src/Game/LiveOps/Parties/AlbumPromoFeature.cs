namespace Game.LiveOps;

/// <summary>A card that tells of the party and leads to it. Its pictures may take turns.</summary>
public sealed class AlbumPromoFeature : BaseFeature
{
    /// <summary>That of the active party; none while there is no such party.</summary>
    public static AlbumPromoFeature? Current { get; set; }

    [PreloadProperty(PropertyType.Image)] public string logoUrl = "";
    public string buttonImgUrl = "", listBackgroundUrl = "", layoutType = "", descriptionColor = "", textButtonColor = "";

    /// <summary>Keys of the table of texts.</summary>
    public string featureName = "", description = "", buttonContent = "";

    /// <summary>An action document.</summary>
    public string buttonAction = "";

    /// <summary>Seconds that each picture has; 0 for the first one alone.</summary>
    public int backgroundCycleTime;

    public int position;

    internal DateTime startAt, endAt;

    private string[] backgrounds = [];

    public string PartyId { get; internal set; } = "";

    /// <summary>The picture behind the card that has its turn; none without a list, or as long as it is not there.</summary>
    public string BackgroundAt(DateTime now) => backgrounds.ElementAtOrDefault(TurnAt(now)) ?? "";

    /// <summary>Asks for the list of pictures, one a line.</summary>
    internal void FetchBackgrounds()
    {
        if (listBackgroundUrl.Length > 0) CSConfigDownloader.DownloadConfig([listBackgroundUrl], list =>
        {
            // A page in place of the list.
            if (list.Contains('<')) return false;
            backgrounds = list.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            return true;
        });
    }

    private int TurnAt(DateTime now) => backgrounds.Length == 0 || backgroundCycleTime < 1 || now <= startAt
        ? 0 : (int)((long)(now - startAt).TotalSeconds / backgroundCycleTime % backgrounds.Length);
}
