namespace Game.Gameplay.Engine;

/// <summary>What is drawn over what on the play field; the gaps are for parts of one thing.</summary>
public static class LaneOrder
{
    public const int Stage = 0;
    public const int Lanes = 100;
    public const int Flash = 200;
    public const int Tiles = 300;
    public const int Line = 400;
    public const int Hits = 500;
    public const int Veil = 600;
}
