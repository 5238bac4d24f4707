namespace Game.Profile;

/// <summary>How the next game is played; 1 to 3 are the challenges.</summary>
public enum GAME_PLAY_MODE
{
    NORMAL = 0,
    CHALLENGE_BEGINNER = 1,
    CHALLENGE_SKILLED = 2,
    CHALLENGE_MASTER = 3,
    ONLINE = 4,
    TRIALTHEMES = 5,
    DAILY_QUEST = 6,
}
