using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Gameplay.Scene;

// A lost run: a helping hand, a revive offer or the end.
public partial class GamePlaySceneController
{
    private const string OffersKey = "force_show_reward_revive_count";

    /// <summary>Handles a loss once it was shown.</summary>
    public void ProgressWhenGameLose()
    {
        if (musicTut != null && coreGamePlay.CheckCorrectLoseTileMusicTut(null))
        {
            musicTut.ShowActionTut(GlobalService.Instance.music_tut, coreGamePlay.Continue);
            GlobalService.Instance.music_tut = 0;
            return;
        }
        if (!IsTutorialDone && IsHelped())
        {
            Async.Call(() =>
            {
                if (!this.IsAlive()) return;
                coreGamePlay.Continue();
                coreGamePlay.lockTap = false;
            }, 1);
            return;
        }

        var canContinue = CanContinue();
        AnalyticsHelper.Instance.LogSongFail(Song, canContinue, reasonGameLose, "normal");
        if (canContinue) OfferRevive();
        else EndGame("saga_failed");
    }

    /// <summary>Whether the loss may be undone. Counts the offer.</summary>
    public bool CanContinue()
    {
        if (Node.GetBelow<ShieldActivation>() is { } shield && (shield.RemainingShields > 0 || isShieldTested)) return false;
        numContinue++;
        return numContinue < (ConfigManager.Instance.configsFrb?.maxContinuePerGame ?? 4);
    }

    /// <summary>The player's answer to the offer.</summary>
    public void OnCallBackWhenContinueGame(bool isContinue)
    {
        if (!isContinue)
        {
            EndGame("user_failed");
            return;
        }
        coreGamePlay.Continue();
        if (ReviveTile.IsWanted)
        {
            if (reviveTile != null) reviveTile.Node.IsOn = false;
            reviveParent.IsOn = false;
        }
        bIsReviveTileShowing = false;
    }

    /// <summary>The first game forgives: always, or on the tiles that it teaches.</summary>
    private bool IsHelped()
    {
        if (ABTestManager.IsIn(ABName.AB_TUT_IMPROVEMENT)) return tutImprov != null && tutImprov.CheckShowHandTut();
        if (ConfigManager.Instance.configsFrb?.TutorialFlow is not { freeRevive: true }) return false;
        isInSafetyNet = true;
        AnalyticsHelper.Instance.LogEventSongReviveImpressionSafetyNet(Song, "normal");
        return true;
    }

    private void OfferRevive()
    {
        Preferences.CountUp(OffersKey);
        bIsReviveTileShowing = true;
        if (!ReviveTile.IsWanted)
        {
            SceneManager.Instance.OpenPopup(Scenes.ContinuePopupABApr1, new ProgressLose(OnCallBackWhenContinueGame, numContinue));
            return;
        }
        // The lanes have to stay open to touches: the offer stands there.
        SceneManager.Instance.OpenPopupNoShield(Scenes.ContinuePopupABApr1,
            new ProgressLose(OnCallBackWhenContinueGame, numContinue, reviveTile, reviveTileOnlyForVIP));
        UpdateReviveTile();
        if (reviveTile != null && cam != null) ReviveTile.Offer(Flat(reviveTile.Node), Flat(cam.Node));

        static System.Numerics.Vector2 Flat(Node node) => new(node.Position.X, node.Position.Y);
    }
}
