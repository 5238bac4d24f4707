namespace Game.Gameplay.TapDriven;

/// <summary>What is in a box on the lanes.</summary>
public enum BonusType
{
    Diamond,
    Life,
}
