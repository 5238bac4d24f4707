namespace Game.Services;

/// <summary>How the frame rate is watched.</summary>
public sealed class FPSConfig
{
    public bool enableRealtimeFPS;

    /// <summary>Frames that make one sample.</summary>
    public int frameGroup = 20;

    /// <summary>Samples that a new one is compared with.</summary>
    public int windowSize = 15;

    /// <summary>How far below their average it is a drop.</summary>
    public float deviation = 0.1f;

    /// <summary>Frames that do not count after the focus changed.</summary>
    public int skipFrameFocus = 10;
}
