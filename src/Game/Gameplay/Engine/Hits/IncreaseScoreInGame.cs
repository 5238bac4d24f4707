using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.Engine;

/// <summary>Turns graded hits into points. Every change of a song's score goes through here.</summary>
public sealed class IncreaseScoreInGame : Component
{
    /// <summary>The score display, which jumps with every change.</summary>
    public MotionPlayer? animScoreDisplay;

    private GamePlayCore? gamePlay;
    private int xFactor = 1;
    private Tween? updateProgressTween;

    /// <summary>The score has changed; with its new total.</summary>
    public static event Action<int> OnScoreChange = static _ => { };

    protected override void Created()
    {
        gamePlay = GamePlayCore.Of(Node);
        NoteHitPrecisionLogic.OnTileHit_PointerDown += OnHit;
        gamePlay.OnTileHit_Completed += OnCompleted;
        gamePlay.OnGameStart += OnGameStarted;
        CheckpointStart.Started += OnStartFromCheckPoint;
    }

    protected override void Started()
    {
        if (ABTestManager.Instance.ABTestNextEvolution.isUsingBooster && !gamePlay!.isPlaying) ShowDisplay(false);
    }

    protected override void Destroyed()
    {
        NoteHitPrecisionLogic.OnTileHit_PointerDown -= OnHit;
        gamePlay!.OnTileHit_Completed -= OnCompleted;
        gamePlay.OnGameStart -= OnGameStarted;
        CheckpointStart.Started -= OnStartFromCheckPoint;
        updateProgressTween?.Stop();
    }

    public void AddScoreToGame(int scoreIncrease)
    {
        if (gamePlay!.isInSpectatorMode)
        {
            if (gamePlay is { spectatorReady: true, inspectedPlayer: { } watched }) Tell(watched.score);
            return;
        }
        if (scoreIncrease < 1) return;
        xFactor = gamePlay.IsInFeverMode() ? 2 : 1;
        Counter.score += scoreIncrease * xFactor * MultiplierSystem.TotalMultiplier;
        Tell(Counter.score);
    }

    /// <summary>Counts the score up.</summary>
    public void UpdateScore(int from, int to, float duration)
    {
        ShowDisplay(true);
        Counter.score = from;
        updateProgressTween?.Stop();
        updateProgressTween = Tween.Number(from, to, duration, value => Tell(Counter.score = (int)MathF.Round(value)), this).Ease(Ease.Linear);
    }

    public void ResetScore() => Tell(Counter.score = 0);

    private void Tell(int score)
    {
        OnScoreChange(score);
        animScoreDisplay?.Trigger("Jump");
    }

    private void OnHit(TileBase tile, Vector2 position, HitPrecision grade)
    {
        var points = ConfigManager.Instance.configs;
        AddScoreToGame(grade switch
        {
            HitPrecision.PERFECT => points?.SCORE_PERFECT ?? 5,
            HitPrecision.GREAT => points?.SCORE_GREAT ?? 3,
            HitPrecision.GOOD => points?.SCORE_GOOD ?? 2,
            HitPrecision.COOL => points?.SCORE_BAD ?? 1,
            _ => 0,
        });
    }

    /// <summary>Holding a long tile to its end pays by its length.</summary>
    private void OnCompleted(TileBase tile)
    {
        if (tile.ContentSize.Y > tile.tileSizeY) AddScoreToGame(tile.bonus);
    }

    private void OnGameStarted(int loop) => ShowDisplay(true);

    private void OnStartFromCheckPoint(int star, int score)
    {
        if (score == Counter.score) return;
        Counter.score = 0;
        AddScoreToGame(score);
    }

    private void ShowDisplay(bool isShown)
    {
        if (animScoreDisplay != null) animScoreDisplay.Node.IsOn = isShown;
    }
}
