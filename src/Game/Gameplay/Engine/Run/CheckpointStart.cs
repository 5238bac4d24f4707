namespace Game.Gameplay.Engine;

/// <summary>News of songs that start from a saved checkpoint, each with its stars and its score.</summary>
public static class CheckpointStart
{
    /// <summary>The song is about to be skipped up to there.</summary>
    public static event Action<int, int>? Begun;

    /// <summary>The song starts there.</summary>
    public static event Action<int, int>? Started;

    public static void Begin(int star, int score) => Begun?.Invoke(star, score);

    public static void Start(int star, int score) => Started?.Invoke(star, score);
}
