namespace Stage.Sound;

/// <summary>Where a voice is, told by the sound thread after each block.</summary>
internal struct VoiceReport
{
    /// <summary>The last jump that was made. While the main thread counts further, the rest here is out of date.</summary>
    public int Jump;
    public double Position;
    public bool HasEnded;
}
