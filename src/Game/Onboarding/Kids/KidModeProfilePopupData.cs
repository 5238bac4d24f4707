namespace Game.Onboarding;

/// <summary>With what the kid's profile opens.</summary>
public sealed class KidModeProfilePopupData
{
    public KidModeProfilePopupState state;

    /// <summary>The settings open over it at once.</summary>
    public bool showSetting;
}
