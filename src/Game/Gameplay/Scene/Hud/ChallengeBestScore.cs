namespace Game.Gameplay.Scene;

/// <summary>The best scores of the three challenges.</summary>
public sealed class ChallengeBestScore
{
    public int beginner, skilled, master;

    public int GetScoreByName(string name) => name switch { "beginner" => beginner, "skilled" => skilled, _ => master };

    public void SetScoreByName(string name, int score)
    {
        if (name == "beginner") beginner = score;
        else if (name == "skilled") skilled = score;
        else master = score;
    }
}
