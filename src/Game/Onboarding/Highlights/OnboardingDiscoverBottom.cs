/*
 * Asks for the discovery button's highlight without delay, and stores the home onboarding as done
 * only once that highlight is shown, so a request that a closed queue drops leaves it unset.
 */
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Explains where songs are found, once.</summary>
public sealed class OnboardingDiscoverBottom : OnboardingAction
{
    public override void Execute(Box? rect)
    {
        if (rect == null) return;
        Explain(rect, "new.onboarding.home.discovery", 0, "event_tutorial_discover_button_shown", static () =>
        {
            Preferences.SetInt(OnboardingManager.PREF_ONBOARDING_HOME, 1);
            Preferences.FlushAside();
        });
    }
}
