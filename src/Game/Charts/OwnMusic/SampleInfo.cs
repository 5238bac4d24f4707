namespace Game.Charts.OwnMusic;

/// <summary>One position in the samples of all channels together.</summary>
public readonly record struct SampleInfo(int index, double timeAppear);
