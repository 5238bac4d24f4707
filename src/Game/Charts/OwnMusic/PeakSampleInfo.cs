namespace Game.Charts.OwnMusic;

/// <summary>A stretch of sound that becomes one tile. The end is the first position past it.</summary>
public sealed class PeakSampleInfo
{
    public required SampleInfo begin;
    public required SampleInfo end;

    public double GetDuration() => end.timeAppear - begin.timeAppear;
}
