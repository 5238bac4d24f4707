/*
 * Asks for the mission button's highlight only while the button can be seen; a missing or hidden
 * one is passed over.
 */
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Explains where missions are.</summary>
public sealed class OnboardingMissionBottom : OnboardingAction
{
    public override void Execute(Box? rect)
    {
        if (IsSeen(rect)) Explain(rect!, "new.onboarding.home.mission", 0.25f, "event_tutorial_mission_button_shown");
    }
}
