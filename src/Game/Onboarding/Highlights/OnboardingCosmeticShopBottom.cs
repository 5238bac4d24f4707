using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Explains where tiles and places get new looks.</summary>
public sealed class OnboardingCosmeticShopBottom : OnboardingAction
{
    public override void Execute(Box? rect)
    {
        if (IsSeen(rect)) Explain(rect!, "new.onboarding.home.cosmetic_shop", 0.25f, "event_tutorial_shop_button_shown");
    }
}
