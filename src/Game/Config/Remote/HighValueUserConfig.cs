namespace Game.Config;

/// <summary>The revive rule for players who hold many diamonds.</summary>
public class HighValueUserConfig
{
    public bool isActive;
    public int minDiamond = 500;
}
