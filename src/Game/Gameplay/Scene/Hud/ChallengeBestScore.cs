using Game.Profile;
using Stage.Storage;

namespace Game.Gameplay.Scene;

/// <summary>The best scores of the three challenges.</summary>
public sealed class ChallengeBestScore
{
    /// <summary>Where they are kept.</summary>
    public const string OwnKey = "CHALLENGE_MYSCORE", WorldKey = "CHALLENGE_WORLDSCORE";

    public int beginner, skilled, master;

    /// <summary>The player's own.</summary>
    public static ChallengeBestScore Own => Read(OwnKey);

    public static ChallengeBestScore World => Read(WorldKey);

    public int GetScore(GAME_PLAY_MODE mode) => mode switch { GAME_PLAY_MODE.CHALLENGE_BEGINNER => beginner, GAME_PLAY_MODE.CHALLENGE_SKILLED => skilled, _ => master };

    public int GetScoreByName(string name) => name switch { "beginner" => beginner, "skilled" => skilled, _ => master };

    public void SetScoreByName(string name, int score)
    {
        if (name == "beginner") beginner = score;
        else if (name == "skilled") skilled = score;
        else master = score;
    }

    private static ChallengeBestScore Read(string key) => JsonMapper.ReadOr(Preferences.GetText(key), static () => new ChallengeBestScore());
}
