using System.Collections;
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Routines;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

// How the bar can stand out while a lost run waits to go on. Scenes that want it call this; the usual one covers the bar.
public sealed partial class StarCrownBar
{
    private const float InFront = 20;

    /// <summary>One for each mark that is still to be reached.</summary>
    public List<Particles> RemainEffects = [];

    public SpriteRenderer? FillProgress, BackgroundProgress;
    public Node? HeadProgressEffect, TrailProgressEffect;
    public Camera2D? TargetCamera;
    public readonly List<SpriteRenderer> spriteRenderers = [];

    /// <summary>The revive screen leaves the bar alone where the player has moved the line.</summary>
    private bool IsPartOfRevive => opReviveScreen
        && !(ChangeSyncLineBaseOnTouch.IsActiveABMovingPerfectLine && ChangeSyncLineBaseOnTouch.currentSyncLinePosY >= 0);

    public void OnUpdateStar()
    {
        if (currentStar is >= 1 and <= 6) StarPoints[currentStar - 1].Sprite = currentStar <= 3 ? ActiveStar : ActiveCrown;
    }

    public IEnumerator waitToShowStarCrown(float delay, bool isStar)
    {
        yield return Wait.Seconds(delay);
        if (currentStar >= 1) StarPoints[currentStar - 1].Sprite = isStar ? ActiveStar : ActiveCrown;
    }

    public IEnumerator waitToHideReachEffect(float delay)
    {
        yield return Wait.Seconds(delay);
        HideReachEffects();
    }

    public void onGameEndClickWrong()
    {
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.TRIALTHEMES)
        {
            Node.IsOn = false;
            return;
        }
        if (TargetCamera != null) TargetCamera.Depth = InFront;
        var marks = PlayerDataService.Instance.isTutorialDone ? StarPoints.Count : 3;
        for (var i = 0; i < marks && i < RemainEffects.Count; i++)
        {
            var effect = RemainEffects[i].Node;
            effect.IsOn = i >= currentStar;
            if (effect.IsOn) effect.LocalPosition = StarPoints[i].Node.LocalPosition;
        }
    }

    public void onGameContinue()
    {
        HideRemainEffects();
        if (IsPartOfRevive) isContinueGame = false;
    }

    public void MoveProgressBarToTop()
    {
        if (opReviveScreen) isContinueGame = false;
    }

    public void StoreSpriteRenderers(Node root)
    {
        foreach (var child in root.Children)
        {
            if (child.Get<SpriteRenderer>() is { } picture && !spriteRenderers.Contains(picture)) spriteRenderers.Add(picture);
            StoreSpriteRenderers(child);
        }
    }

    private void onShowOpoup(Vector2 target, Vector2 camera)
    {
        if (IsPartOfRevive) isContinueGame = true;
    }

    private void HideRemainEffects()
    {
        foreach (var effect in RemainEffects) effect.Node.IsOn = false;
    }
}
