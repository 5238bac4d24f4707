using System.Collections;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Ui.Menu;

/// <summary>Shows whoever has won a first badge where badges live: two short explanations on their panel, then back to the map.</summary>
public sealed class OnboardBadgeHome : Component
{
    private const float TalkHeight = 420, StepSeconds = 5, PauseSeconds = 2;

    private MascotTalk? talk;
    private bool userTapped;

    private static bool IsAtBadges => SceneTree.Find<ContentSceneController>() is { CurrentSceneType: MergeSceneType.BADGE };

    /// <summary>A badge was taken. The next menu explains badges, or the open one does now; but the map has its turn first.</summary>
    public static void Ask()
    {
        var player = PlayerDataService.Instance;
        if (player.isOnBoardBadgeDone || !player.isOnBoard1stHomeDone) return;
        player.isOnBoardBadgeDone = true;
        GlobalService.Instance.isOnBoardingBadge = true;
        SceneTree.Find<OnboardBadgeHome>(hidden: false)?.BeginIfAsked();
    }

    public IEnumerator C_ShowOnBoard(Action? onComplete)
    {
        yield return Wait.Seconds(PauseSeconds);
        yield return Wait.While(SV_Root.IsCovering);
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.BADGE);
        yield return Wait.Until(static () => IsAtBadges, PauseSeconds);
        foreach (var words in (string[])["Badges.Welcome", "Badges.Levels"])
        {
            var shown = talk = MascotTalk.Build(nameof(OnboardBadgeHome), words, TalkHeight);
            var steps = Run(Explain(shown));
            yield return WaitForUserTapOrTimeout(StepSeconds);
            // A tap calls for the next step, not for missing this one.
            yield return Wait.Until(static () => !IsAtBadges, PauseSeconds);
            steps.Stop();
            shown.Go();
            if (IsAtBadges) continue;
            // The player went on to something else.
            onComplete?.Invoke();
            yield break;
        }
        MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.HOME);
        onComplete?.Invoke();
    }

    protected override void Enabled() => BeginIfAsked();

    protected override void Disabled()
    {
        if (talk.IsAlive()) talk!.Go();
    }

    private static IEnumerator Explain(MascotTalk shown)
    {
        yield return shown.Come();
        shown.Speak();
    }

    private void BeginIfAsked()
    {
        var hub = GlobalService.Instance;
        if (!hub.isOnBoardingBadge) return;
        hub.isOnBoardingBadge = false;
        Run(C_ShowOnBoard(static () => PlayerDataService.Instance.isOnBoardBadgeDone = true));
    }

    private IEnumerator WaitForUserTapOrTimeout(float seconds)
    {
        userTapped = false;
        talk!.Tapped = () => userTapped = true;
        while (seconds > 0 && !userTapped && IsAtBadges)
        {
            yield return null;
            // Behind a question nobody reads.
            if (!SV_Root.IsCovering()) seconds -= Time.Delta;
        }
    }
}
