namespace Game.DevTools;

/// <summary>Where the music of the sample comes from, and how that went.</summary>
public enum LoadingAudioStatus
{
    Load_StreamingAsset = 1,
    Load_FromInternet = 2,
    Load_Success = 3,
    Load_Fail = 4,
    None = 5,
}
