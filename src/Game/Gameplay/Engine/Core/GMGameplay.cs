namespace Game.Gameplay.Engine;

/// <summary>The developer's panel over a running song.</summary>
public static class GMGameplay
{
    /// <summary>Marks the tutorial as done at the next start.</summary>
    public static bool SkipTutorialReviveCheck;

    /// <summary>Set by the panel while it is open.</summary>
    public static Action<GamePlayCore>? Panel;

    public static void Setup(GamePlayCore engine) => Panel?.Invoke(engine);
}
