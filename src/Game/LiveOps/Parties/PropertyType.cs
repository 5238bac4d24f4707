namespace Game.LiveOps;

/// <summary>What lies at an address.</summary>
public enum PropertyType
{
    Audio = 0,
    Image = 1,
}
