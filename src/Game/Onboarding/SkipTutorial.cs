namespace Game.Onboarding;

/// <summary>The developer's way around the tutorials.</summary>
public partial class SkipTutorial
{
    /// <summary>Every tutorial counts as done in this run.</summary>
    public static bool isSkipped;
}
