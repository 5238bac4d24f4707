namespace Game.Ads;

/// <summary>The service that knows whether players have to be asked, and shows them the form.</summary>
public interface IConsentService
{
    ConsentStatus Status { get; }

    /// <param name="isDebug">Acts as in a country that asks, for developers.</param>
    /// <param name="onUpdated">Gets what went wrong, or null.</param>
    void Update(bool isDebug, Action<string?> onUpdated);

    /// <summary>Shows the form and calls back once it is gone, with what went wrong or null.</summary>
    void ShowForm(Action<string?> onDismissed);
}
