namespace Game.LiveOps;

/// <summary>The sound with which songs open while the party lasts.</summary>
public sealed class SfxFeature : BaseFeature
{
    /// <summary>That of the active party; none while there is no such party.</summary>
    public static SfxFeature? Current { get; set; }

    /// <summary>An address of the web.</summary>
    [PreloadProperty(PropertyType.Audio)] public string soundPlayClickUrl = "";
}
