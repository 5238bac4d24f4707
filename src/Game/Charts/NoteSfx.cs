namespace Game.Charts;

/// <summary>One sound cue of a long tile.</summary>
public sealed class NoteSfx
{
    public string trackName = "";
    /// <summary>Seconds after the start of its long note.</summary>
    public float timeAppear;
    public float timeSyncMusic;
}
