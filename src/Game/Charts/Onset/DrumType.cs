namespace Game.Charts.Onset;

/// <summary>The drums that an onset analysis tells apart.</summary>
public enum DrumType
{
    Bass = 0,
    Clap = 1,
    Snare = 2,
    Toms = 3,
    HatClose = 4,
    HatOpen = 5,
    CymbalRide = 6,
    CymbalCrash = 7,
    Others = 8,
}
