namespace Game.Services;

/// <summary>A paid view, as the mediation service tells of it.</summary>
public sealed record AdImpression(string AdNetwork, string AdUnit, string InstanceName, double? Revenue)
{
    public string AuctionId { get; init; } = "";

    public string Ab { get; init; } = "";

    public string Country { get; init; } = "";

    public string InstanceId { get; init; } = "";

    public string SegmentName { get; init; } = "";

    public string Precision { get; init; } = "";

    public string EncryptedCpm { get; init; } = "";
}
