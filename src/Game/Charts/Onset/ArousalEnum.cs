namespace Game.Charts.Onset;

/// <summary>How lively a song sounds.</summary>
public enum ArousalEnum
{
    Calm = 0,
    Neutral = 1,
    Energetic = 2,
}
