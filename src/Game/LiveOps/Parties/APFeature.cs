namespace Game.LiveOps;

/// <summary>The looks of all songs while the party lasts.</summary>
public sealed class APFeature : BaseFeature
{
    public string themeBundleName = "", tileBundleName = "", moodBundleName = "";
}
