namespace Game.Results;

/// <param name="backToMapCb">Opens the page and leads there.</param>
public sealed record CongratUnlockMapPopupData(Action? backToMapCb);
