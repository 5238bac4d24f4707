namespace Game.Ads;

/// <summary>Videos that the player chooses to watch for a reward.</summary>
public static partial class AdHelper
{
    /// <summary>The song that a video unlocked last, by its two ids.</summary>
    public static (int id, string troveID) songIdToUnlock;
}
