namespace Game.Charts.Onset;

public enum ValenceEnum
{
    Sad = 0,
    Neutral = 1,
    Happy = 2,
}
