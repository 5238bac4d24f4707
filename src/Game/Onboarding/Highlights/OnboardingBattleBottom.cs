/*
 * Asks the queue for the battle button's highlight whenever there is a button, with a quarter
 * second's delay if it cannot be seen yet.
 */
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Explains where battles begin.</summary>
public sealed class OnboardingBattleBottom : OnboardingAction
{
    public override void Execute(Box? rect)
    {
        if (rect != null) Explain(rect, "new.onboarding.home.battle", IsSeen(rect) ? 0 : 0.25f, "event_tutorial_battle_button_shown");
    }
}
