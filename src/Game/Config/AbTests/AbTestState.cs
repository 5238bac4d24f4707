namespace Game.Config;

/// <summary>What becomes of a test: RUN is drawn for new players, FOCUS applies without a draw, the rest is ignored.</summary>
public enum AbTestState
{
    NONE = 0,
    STOP = 1,
    RUN = 2,
    FOCUS = 3,
}
