using Stage.Frame;

namespace Game.Profile;

/// <summary>The boosters that the player owns: some by number, some for a time in seconds.</summary>
public class ItemInventory
{
    public int boostShield;
    public int boostCheckpoint;
    public int boostMultiplier;
    public float infShield;
    public float infCheckpoint;
    public float infMultiplier;

    public bool IsEmpty() => boostShield == 0 && boostCheckpoint == 0 && boostMultiplier == 0;

    public void UseBoostShield() => boostShield--;

    public void UseBoostCheckpoint() => boostCheckpoint--;

    public void UseBoostMultiplier() => boostMultiplier--;

    /// <summary>Once a frame: takes the frame's time off the boosters that are lent for a time.</summary>
    public void ReduceBuffDuration()
    {
        infShield = Math.Max(0, infShield - Time.RealDelta);
        infCheckpoint = Math.Max(0, infCheckpoint - Time.RealDelta);
        infMultiplier = Math.Max(0, infMultiplier - Time.RealDelta);
    }
}
