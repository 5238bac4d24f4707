namespace Game.Charts.Onset;

public enum ArousalEnum
{
    Calm = 0,
    Neutral = 1,
    Energetic = 2,
}
