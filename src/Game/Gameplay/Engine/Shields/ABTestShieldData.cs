namespace Game.Gameplay.Engine;

/// <summary>How the shields of a test group behave.</summary>
public sealed class ABTestShieldData
{
    public bool isShowQuitBtn;
    public bool newGameplay;

    /// <summary>Seconds of one shield.</summary>
    public float countdown;
}
