namespace Game.Content;

/// <summary>How far the game's introduction to the content service has come.</summary>
public enum InitState
{
    Entry,
    Failed,
    Initializing,
    Successful,
}
