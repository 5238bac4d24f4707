namespace Game.Online;

/// <summary>How often a player of a battle shows what they feel by themselves, in seconds, and how far that has come.</summary>
public sealed class EmotionComponent
{
    /// <summary>Between two that follow from places won and lost.</summary>
    public float PassCooldown = 3;

    public float FirstPlaceCooldown = 10, NotFirstPlaceCooldown = 12;

    /// <summary>Whoever keeps a place so long says something about it.</summary>
    public float TimeInFirstPlace = 9, TimeNotInFirstPlace = 12;

    public string CurrentSid = "";
    public float CurrentPassCooldown, CurrentFirstPlaceCD, CurrentNotFirstPlaceCD, RankTimer;
}
