namespace Game.Charts;

/// <summary>The JSON object that a note file carries in a text event; it retunes the song's record.</summary>
public sealed class MidiJsonHeader
{
    public int isCrypto;
    public float gameSpeedIncrease;
    public string str_SongClip = "";
    public string str_SongSpeed = "";
    public float beginDistanceBySecond;
    public float addExtraDistance;
    public bool isChangePitch;
    /// <summary>Length of one tile in milliseconds.</summary>
    public float noteTimeUnit;
}
