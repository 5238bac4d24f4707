namespace Game.Onboarding;

/// <summary>What the kid's profile asks for.</summary>
public enum KidModeProfilePopupState
{
    ProfileSettings = 0,

    /// <summary>The second step of the first time.</summary>
    OnboardingAvatar = 1,

    /// <summary>The first step of the first time.</summary>
    OnboardingName = 2,
}
