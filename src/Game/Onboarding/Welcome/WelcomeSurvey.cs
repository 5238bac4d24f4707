using System.Collections;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>A picture and a welcome before the first pages; it fades by itself and says so.</summary>
public sealed class WelcomeSurvey : Component
{
    private const float StayShare = 3.5f;

    private Group bgCanvas = null!;
    private Label text = null!;

    /// <summary>Seconds that it takes to fade; it stays three and a half times as long.</summary>
    public float transTime { get; set; } = 1;

    public static WelcomeSurvey Build(Box place) => place.Node.Add<WelcomeSurvey>(page =>
    {
        page.bgCanvas = place.Node.GetOrAdd<Group>();
        place.AddBox("Cover").PlaceMiddle(Anchor.Middle, 0, 220, 560, 560).AddArt("mascot/happy");
        page.text = place.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -220, 860, 200).AddWords("", TypeScale.Headline.Centred());
    });

    public void SetDefaultText() => text.Say(PlayerDataService.Instance.isTutorialDone ? "SURVEY_DEMO_WELCOME_BACK_01" : "SURVEY_DEMO_WELCOME_GENERAL_SHORT_02");

    protected override void Enabled() => Run(ShowWelcome());

    protected override void Started()
    {
        bgCanvas.Alpha = 1;
        var backend = ABTestManager.Instance.ABTestVDK;
        if (backend.enable && !string.IsNullOrEmpty(backend.localizeIntro)) text.Say(backend.localizeIntro);
        else SetDefaultText();
    }

    private IEnumerator ShowWelcome()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(transTime * StayShare);
        bgCanvas.FadeTo(0, transTime);
        MessageBus.Annouce(MessageBusType.DoneWelcomeInappSurvey);
        yield return Wait.Seconds(transTime);
        Node.IsOn = false;
    }
}
