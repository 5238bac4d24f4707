namespace Game.Online;

/// <summary>What a connection to the battle server is for.</summary>
public enum MutiplayerMode
{
    QuickMatch = 0,
    CustomMatch = 1,
}
