using System.Collections;
using Game.App;
using Game.Gameplay.Engine;
using Game.Profile;
using Game.Results;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Routines;

namespace Game.LiveOps;

/// <summary>The first badge a player wins is told on the result already, and the menu then explains badges.</summary>
/// <remarks>Whoever leaves the result before gets the badge in the menu, as all later ones.</remarks>
public sealed class GroupResultOnboarding : Component
{
    private const float TalkHeight = 420, TalkSeconds = 5;

    private MascotTalk? talk;

    public static void Start()
    {
        ResultSceneController.Told -= ShowOnce;
        ResultSceneController.Told += ShowOnce;
    }

    protected override void Started() => Run(Show());

    protected override void Disabled()
    {
        if (talk.IsAlive()) talk!.Go();
    }

    private static void ShowOnce(ResultSceneController result)
    {
        var player = PlayerDataService.Instance;
        if (player.isOnBoardBadgeDone || !player.isTutorialDone || !player.isOnBoard1stHomeDone || SongRun.Current.IsFirst) return;
        if (BadgeTrackerManager.Instance.HasWon) result.Node.Add<GroupResultOnboarding>();
    }

    private static void CheckAndShowBadgeReward()
    {
        var badges = BadgeTrackerManager.Instance;
        badges.CheckBadgeUnlock();
        SceneManager.Instance.OpenPopup(Scenes.CongratBadgePopup, new CongratBadgePopupData([.. badges.ListBadgeUnlockNotifyReady], static () =>
        {
            BadgeTrackerManager.Instance.UpdateBadgeTrackBeforePlaySong();
            SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        }, isShowFlyAnimation: false));
    }

    private IEnumerator Show()
    {
        // The song may have brought gifts too, and they would hide the mascot.
        yield return Wait.While(SV_Root.IsCovering);
        var (shown, isHeard) = (MascotTalk.Build(nameof(GroupResultOnboarding), "Badges.First", TalkHeight), false);
        talk = shown;
        shown.Tapped = () => isHeard = true;
        yield return shown.Come();
        shown.Speak();
        yield return Wait.Until(() => isHeard, TalkSeconds);
        shown.Go();
        CheckAndShowBadgeReward();
    }
}
