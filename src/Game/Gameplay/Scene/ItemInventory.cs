namespace Game.Gameplay.Scene;

/// <summary>The boosters that the player owns: some by number, some for a time in seconds.</summary>
public partial class ItemInventory
{
    public int boostShield;
    public int boostCheckpoint;
    public int boostMultiplier;
    public float infShield;
    public float infCheckpoint;
    public float infMultiplier;
}
