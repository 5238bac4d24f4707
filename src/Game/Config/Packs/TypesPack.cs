namespace Game.Config;

/// <summary>How a song pack opens: with diamonds or event tickets, or to everyone.</summary>
public enum TypesPack
{
    NONE = 0,
    DIAMOND = 2,
    FREE = 3,
}
