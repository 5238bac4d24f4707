namespace Game.Charts.Onset;

/// <summary>How glad a song sounds.</summary>
public enum ValenceEnum
{
    Sad = 0,
    Neutral = 1,
    Happy = 2,
}
