using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Answers every judged hit: with a word, the run of perfect hits and a flash on its lane. New stars are shown here too.</summary>
/// <remarks>
/// Which words a run gets is settled when it begins, in EffectGamePlayController.Choice.cs. The stars are in
/// EffectGamePlayController.Stars.cs, and what it is built of in EffectGamePlayController.Template.cs.
/// </remarks>
public sealed partial class EffectGamePlayController : Component
{
    private const float timePerfect = 1.75f;

    // What the scene brings.
    public List<EffectGamePlayModel> effectModel = [], effectModelForLocalize = [];
    public PerfectControl? perfectModeABCurr;
    public EffectContent? effectEnterFever, effectFeverPerfect;

    /// <summary>The word for a tile that a shield played.</summary>
    public EffectContent? effectSaved;
    public EffectLand[] effectLands = [];

    /// <summary>The words for cool, good and great.</summary>
    public List<EffectContent> effectModeCool_Great = [];

    /// <summary>The plain word for a perfect hit, then those for ever longer runs.</summary>
    public List<EffectContent> effectModePerfect = [];

    // A run of perfect hits earns coins when it reaches each of these lengths, in order.
    public List<int> coinBonus = [10, 25, 50, 100, 200];
    public List<int> perfectPointForBonus = [50, 100, 200, 500, 1000];
    public int hieghtlessPerfect;
    public int totalBonus;

    public bool showFeverPerfect, enterFever;
    /// <summary>Real time of the first perfect hit in fever.</summary>
    public double perfectTime;

    private GamePlayCore engine = null!;

    /// <param name="mode">3 for a perfect hit, 2 great, 1 good, 0 cool.</param>
    public void OntappedNote(int mode)
    {
        effectSaved?.OnHideEffect();
        if (cacheABOption < 0) OnTapCurrent(mode);
        else OnTapABTest(mode);
    }

    public void OnTapCurrent(int mode) => perfectModeABCurr?.ShowStatus(mode);

    public void OnTapABTest(int mode)
    {
        HideWords();
        var streak = Counter.current_perfect_streak;
        if (mode < 3) effectModeCool_Great[mode].OnShowEffect(mode == 2 ? streak : 0);
        else if (cacheABOption != 1) effectModePerfect[0].OnShowEffect(0);
        else if (showFeverPerfect) ShowPerfectOfFever(streak);
        else
        {
            effectModePerfect[PerfectForStreak(streak)].OnShowEffect(streak);
            ProgressCoinBonusInGame();
            global.hightlessPerfect = Math.Max(global.hightlessPerfect, streak);
        }
    }

    public void ShowHitEffect(int lane, HitPrecision hit)
    {
        if ((uint)lane < effectLands.Length) effectLands[lane].ShowHitEffect(hit);
    }

    public void ProgressCoinBonusInGame()
    {
        if (hieghtlessPerfect >= perfectPointForBonus.Count || Counter.current_perfect_streak != perfectPointForBonus[hieghtlessPerfect]) return;
        totalBonus += coinBonus[hieghtlessPerfect++];
        global.coinBonusPerfectStreak = totalBonus;
    }

    /// <summary>A miss has no word.</summary>
    public void OnMiss() { }

    public void ResetData() => hieghtlessPerfect = global.hightlessPerfect = global.coinBonusPerfectStreak = 0;

    protected override void Enabled()
    {
        engine = GamePlayCore.Of(Node);
        InitABTest();
        NoteHitPrecisionLogic.OnTileHit_PointerDown += OnHit;
        engine.OnShieldHit_Completed += OnShieldHit;
        engine.OnGameSetUp += SetLandEffect;
        this.Hear(MessageBusType.ActionPhaseBG, OnChangeStar);
        this.Hear(MessageBusType.FeverModeColor, OnFever);
        StarCrownManager.onStarChange += OnStarWon;
        TileStart.onStartInCheckPoint += OnStartFromCheckPoint;
        ResetData();
    }

    protected override void Disabled()
    {
        NoteHitPrecisionLogic.OnTileHit_PointerDown -= OnHit;
        engine.OnShieldHit_Completed -= OnShieldHit;
        engine.OnGameSetUp -= SetLandEffect;
        StarCrownManager.onStarChange -= OnStarWon;
        TileStart.onStartInCheckPoint -= OnStartFromCheckPoint;
    }

    private void ShowPerfectOfFever(int streak)
    {
        if (!engine.IsInFeverMode())
        {
            effectEnterFever?.OnHideEffect();
            effectModePerfect[0].OnShowEffect(streak);
            enterFever = false;
        }
        else if (!enterFever)
        {
            enterFever = true;
            perfectTime = Time.RealNow;
            effectEnterFever?.OnShowEffect(streak);
        }
        else if (Time.RealNow > perfectTime + timePerfect)
        {
            effectEnterFever?.OnHideEffect();
            effectModePerfect[4].OnShowEffect(streak);
        }
        else effectEnterFever?.OnShowEffect(streak);
    }

    /// <summary>Where the words go on with the run of perfect hits, fever is called out once, above them.</summary>
    private void OnFever(Message message)
    {
        if (cacheABOption == 1 && !showFeverPerfect && message.data is Tint colour && colour != Tint.White) effectEnterFever?.OnShowEffect(0);
    }

    private void OnHit(TileBase tile, Vector2 position, HitPrecision hit)
    {
        OntappedNote(hit is >= HitPrecision.PERFECT and <= HitPrecision.COOL ? 3 - (int)hit : 0);
        for (var lane = tile.lane; lane < tile.lane + tile.LanesWide; lane++) ShowHitEffect(lane, hit);
    }

    /// <summary>The player missed it: that is no reason for praise.</summary>
    private void OnShieldHit(TileBase tile, Vector2 position)
    {
        HideWords();
        perfectModeABCurr?.Hide();
        effectSaved?.OnShowEffect(0);
    }

    private void HideWords()
    {
        foreach (var effect in effectModeCool_Great) effect.OnHideEffect();
        foreach (var effect in effectModePerfect) effect.OnHideEffect();
    }

    private void SetLandEffect()
    {
        for (var lane = 0; lane < effectLands.Length; lane++) effectLands[lane].SetLane(lane);
    }
}
