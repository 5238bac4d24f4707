namespace Game.LiveOps;

/// <summary>The sky behind results while the party lasts.</summary>
public sealed class ResultFeature : BaseFeature
{
    /// <summary>A shipped picture or an address.</summary>
    [PreloadProperty(PropertyType.Image)] public string backgroundUrl = "";
}
