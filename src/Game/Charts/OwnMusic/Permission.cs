namespace Game.Charts.OwnMusic;

/// <summary>Whether the player lets the game look at their files.</summary>
public enum Permission
{
    Denied = 0,
    Granted = 1,
    ShouldAsk = 2,
}
