using Game.Config;

namespace Game.LiveOps;

/// <param name="onComplete">After the last badge, where they don't fly to their tab.</param>
public sealed record CongratBadgePopupData(IReadOnlyList<ConfigBadgeItem> listBadgeUnlock, Action? onComplete = null, bool isShowFlyAnimation = true);
