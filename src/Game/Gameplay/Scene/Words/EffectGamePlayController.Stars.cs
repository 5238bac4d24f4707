using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

// What is shown when the run has earned a star or a crown.
public sealed partial class EffectGamePlayController
{
    private const float EndlessSeconds = 3.7f;

    public StarCrownUIShow? starUI;

    // The plain row of stars and crowns.
    public Node[] starList = [], crownList = [];
    public Node? StarLocationControler;
    public Vector3 cacheStarLocation;
    public MotionPlayer? animStarDisplay;

    // The message that the song now goes on without end.
    public MotionPlayer? endless;
    public SpriteRenderer? endlessSprr;
    public VisualState? stateUnlockEndlessMode;

    /// <summary>The last one shown.</summary>
    public int star;

    public void OnChangeStar(Message message)
    {
        if (!engine.IsSkipping && message.data is int stars && stars != star) ShowStar(stars);
    }

    /// <summary>The message tells of stars that are set; those won by playing come from the stars themselves.</summary>
    private void OnStarWon(int stars, bool manual)
    {
        if (manual && stars > star) ShowStar(stars);
    }

    /// <summary>A run that begins at a checkpoint has its stars already.</summary>
    private void OnStartFromCheckPoint(int stars, int score) => star = stars;

    private void ShowStar(int stars)
    {
        star = stars;
        if (global.IsChallengeMode() || stars <= 0) return;
        stateUnlockEndlessMode?.SetState(0);
        if (stars == 3 && endless != null) AnnounceEndless(endless);
        if (cacheABOption < 0)
        {
            OnChangeStarCurrent(stars);
            return;
        }
        starUI?.Show(stars);
        AudioEffectManager.Instance.PlayStarCrownShow();
    }

    public void OnChangeStarCurrent(int stars)
    {
        var (shown, hidden, count) = stars < 4 ? (starList, crownList, stars) : (crownList, starList, stars - 3);
        foreach (var icon in hidden) icon.IsOn = false;
        for (var i = 0; i < count && i < shown.Length; i++) shown[i].IsOn = true;
        // Fewer than three stand in the middle all the same.
        if (StarLocationControler != null) StarLocationControler.LocalPosition = cacheStarLocation + new Vector3(0.7f * (3 - count), 0, 0);
        animStarDisplay?.Trigger("Jump");
    }

    private void AnnounceEndless(MotionPlayer announcement)
    {
        stateUnlockEndlessMode?.SetState(Counter.GetTextStateWhenFinishSong());
        if (endlessSprr != null) endlessSprr.Node.IsOn = true;
        announcement.Play(HitWords.Show);
        Tween.Call(EndlessSeconds, () =>
        {
            if (endlessSprr != null) endlessSprr.Node.IsOn = false;
        }, this).RealTime();
    }
}
