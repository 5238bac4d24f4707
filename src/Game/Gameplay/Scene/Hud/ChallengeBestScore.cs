namespace Game.Gameplay.Scene;

/// <summary>The best scores of the three challenges.</summary>
public sealed class ChallengeBestScore
{
    public int beginner, skilled, master;
}
