namespace Stage.World;

public enum MaskUse
{
    /// <summary>Masks do not matter.</summary>
    None,
    VisibleInside,
    VisibleOutside,
}
