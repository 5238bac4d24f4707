namespace Stage.World;

/// <summary>What a sprite mask does to something drawn in the world.</summary>
public enum MaskUse
{
    /// <summary>Masks do not matter.</summary>
    None,
    VisibleInside,
    VisibleOutside,
}
