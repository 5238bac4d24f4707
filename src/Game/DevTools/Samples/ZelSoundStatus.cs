namespace Game.DevTools;

/// <summary>What the sound of the sample does.</summary>
public enum ZelSoundStatus
{
    NOT_READY = 1,
    READY = 2,
    PLAYING = 3,
    PAUSE = 4,
    PAUSE_BY_BACKGROUND = 5,
    STOP = 6,
    UNKNOWN = 7,
}
