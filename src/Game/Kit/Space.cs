namespace Game.Kit;

/// <summary>Distances and sizes that all screens keep, in pixels of the 1080 × 1920 screen.</summary>
public static class Space
{
    /// <summary>At both sides of a page.</summary>
    public const float Page = 40;
    public const float BetweenCards = 24;
    public const float BetweenRows = 20;
    public const float InPanel = 64;
    public const float InCard = 28;

    /// <summary>Nothing to press is smaller than a fingertip, with its reach.</summary>
    public const float Touch = 124;

    /// <summary>How far something of this size has to be pressed beside its edge.</summary>
    public static float ReachOf(float size) => Math.Max(0, (Touch - size) / 2);
}
