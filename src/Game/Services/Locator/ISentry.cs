namespace Game.Services;

/// <summary>Collects failures from players. The game has none: they stay in its log.</summary>
public interface ISentry : IZelSDKService
{
    void CaptureException(Exception failure);

    void CaptureMessage(string message);

    bool IsEnable();
}
