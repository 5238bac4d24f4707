namespace Game.Services;

/// <summary>Shows a clip over the whole game. The game's own videos are played on it, see <see cref="HouseVideos.Screen"/>.</summary>
public interface IClipScreen
{
    /// <summary>
    /// Plays a clip and calls back exactly once, when the screen is gone: true when the clip was seen to its end.
    /// Throws when it cannot be shown.
    /// </summary>
    void Play(string? placementName, Action<bool> onClosed);
}
