namespace Game.Ads;

/// <summary>Nothing leaves the machine, so there is nothing to ask.</summary>
public sealed class NoConsentNeeded : IConsentService
{
    public ConsentStatus Status => ConsentStatus.NotRequired;

    public void Update(bool isDebug, Action<string?> onUpdated) => onUpdated(null);

    public void ShowForm(Action<string?> onDismissed) => onDismissed(null);
}
