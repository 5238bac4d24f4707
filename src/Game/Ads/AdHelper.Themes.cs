using Game.Core;

namespace Game.Ads;

// Themes that are lent for a video.
public static partial class AdHelper
{
    /// <summary>Shows a video, named by what it is for, and tells when the player has seen it to its end. None where there are no videos.</summary>
    public static Action<string, Action>? ShowVideo { get; set; }

    /// <summary>The theme that was asked for last.</summary>
    public static string nameTheme { get; private set; } = "";

    /// <summary>Offers a video; once it was watched, <see cref="MessageBusType.UnlockSelectionThemeV2"/> goes out with the theme's name.</summary>
    public static void WatchAdsSelectionThemeV2(string nameTheme, string fromScene, string placementId)
    {
        AdHelper.nameTheme = nameTheme;
        if (ShowVideo == null) Logger.Info($"There is no video to watch for {placementId} in {fromScene}.");
        ShowVideo?.Invoke(placementId, () => MessageBus.Annouce(MessageBusType.UnlockSelectionThemeV2, nameTheme));
    }
}
