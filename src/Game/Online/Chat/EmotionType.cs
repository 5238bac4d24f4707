namespace Game.Online;

/// <summary>What a player of a battle shows the others.</summary>
public enum EmotionType
{
    Cry = 0,
    Laughing = 1,
    Comon = 2,
    Angry = 3,
}
