using Game.Config;

namespace Game.Kit;

/// <summary>The icon of everything that a video pays for. The remote configuration chooses between two.</summary>
public static class VideoIcon
{
    public static string Name => ConfigManager.Instance.configsFrb is { useNewAdIcon: true } ? "video-reward" : "video";
}
