using System.Numerics;
using Game.Config;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Grades every hit by how far the middle of its tile was from the line at the moment of the press, and counts the run of perfect ones.</summary>
public sealed class NoteHitPrecisionLogic : Component
{
    /// <summary>Positions far up a long song are this coarse, and a hit on a boundary has the better grade.</summary>
    private const float Rounding = 0.001f;

    public float distancePerfect;
    public float distanceGreat;
    public float distanceGood;

    private GamePlayCore? gamePlay;
    private Node? perfecLine;
    private int per_streak;
    private HitPrecision hitBefore = HitPrecision.NONE;

    /// <summary>A hit was graded and counted.</summary>
    public static event Action<TileBase, Vector2, HitPrecision> OnTileHit_PointerDown = static (_, _, _) => { };

    protected override void Created()
    {
        gamePlay = GamePlayCore.Of(Node);
        perfecLine = gamePlay.perfectLine;
    }

    protected override void Enabled()
    {
        gamePlay!.OnTileHit_PointerDown += OnHit_Begin;
        gamePlay.OnGameStart += OnGameStarted;
        gamePlay.OnShieldHit_Completed += OnShieldHit_Fake;
        gamePlay.OnWrongTapForgiven += OnShieldHit_Fake;
        GamePlayLoseLogic.OnGameLose += OnMiss;
    }

    protected override void Disabled()
    {
        gamePlay!.OnTileHit_PointerDown -= OnHit_Begin;
        gamePlay.OnGameStart -= OnGameStarted;
        gamePlay.OnShieldHit_Completed -= OnShieldHit_Fake;
        gamePlay.OnWrongTapForgiven -= OnShieldHit_Fake;
        GamePlayLoseLogic.OnGameLose -= OnMiss;
    }

    private void OnGameStarted(int loop)
    {
        distancePerfect = gamePlay!.getDistantPerfect;
        distanceGreat = gamePlay.getDistantGreat;
        distanceGood = gamePlay.getDistantGood;
    }

    private void OnHit_Begin(TileBase tile, Vector2 position)
    {
        if (gamePlay!.isInSpectatorMode)
        {
            if (!gamePlay.spectatorReady || gamePlay.inspectedPlayer == null) return;
            var seen = GradeOfGain(gamePlay.GetLastSpectatorScore());
            PerfectStreak(seen);
            OnTileHit_PointerDown(tile, position, seen);
            return;
        }

        // A big tile moves on while it is tapped: only its first tap can meet the line.
        if (tile.grade == HitPrecision.NONE)
        {
            var middle = tile.Node.Position.Y + tile.tileSizeY * 0.5f;
            tile.grade = Grade(Math.Abs(middle - (perfecLine?.Position.Y ?? 0)) - Rounding);
        }
        var grade = tile.grade;
        Count(grade);
        // Fever looks at the run as it was before this hit.
        gamePlay.CheckFeverModeCond();
        PerfectStreak(grade);
        OnTileHit_PointerDown(tile, position, grade);
        tile.ChangeColorTileEffectByHitStatus(grade);
    }

    private HitPrecision Grade(float distance) =>
        distance <= distancePerfect ? HitPrecision.PERFECT
        : distance <= distanceGreat ? HitPrecision.GREAT
        : distance <= distanceGood ? HitPrecision.GOOD : HitPrecision.COOL;

    /// <summary>The watched player's hit, guessed from the points it brought.</summary>
    private static HitPrecision GradeOfGain(int gain)
    {
        var configs = ConfigManager.Instance.configs;
        return gain > (configs?.SCORE_PERFECT ?? 5) ? HitPrecision.PERFECT
            : gain < (configs?.SCORE_GREAT ?? 3) ? HitPrecision.COOL : HitPrecision.GREAT;
    }

    private static void Count(HitPrecision grade)
    {
        if (grade == HitPrecision.PERFECT) Counter.pefect++;
        else if (grade == HitPrecision.GREAT) Counter.great++;
        else Counter.good++;
        Counter.tile_hit++;
    }

    /// <summary>The first perfect hit opens a run, the next ones count.</summary>
    private void PerfectStreak(HitPrecision grade)
    {
        if (grade != HitPrecision.PERFECT)
        {
            ResetPerfectStreak();
        }
        else if (hitBefore == HitPrecision.PERFECT)
        {
            Counter.current_perfect_streak = ++per_streak;
            Counter.perfect_streak = Math.Max(Counter.perfect_streak, per_streak);
        }
        hitBefore = grade;
    }

    private void ResetPerfectStreak() => per_streak = Counter.current_perfect_streak = 0;

    private void OnShieldHit_Fake(TileBase tile, Vector2 position)
    {
        Counter.bad++;
        Counter.tile_hit++;
        ResetPerfectStreak();
        gamePlay!.CheckFeverModeCond();
    }

    private void OnMiss()
    {
        ResetPerfectStreak();
        hitBefore = HitPrecision.NONE;
    }
}
