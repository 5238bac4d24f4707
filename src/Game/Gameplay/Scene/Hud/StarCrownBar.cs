using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.Scene;

/// <summary>The way to the song's three stars: a third of the bar for each, filled by the tiles that were played.</summary>
/// <remarks>
/// Its marks are in StarCrownBar.Marks.cs, the flag of the checkpoint in StarCrownBar.Flag.cs, what a loss can do with it in
/// StarCrownBar.Loss.cs, and what it is built of in StarCrownBar.Template.cs.
/// </remarks>
public sealed partial class StarCrownBar : Component
{
    private const float StepSeconds = 0.1f;

    public SpriteSlider progressBar = null!;

    /// <summary>The run's stars, 0 to 6.</summary>
    public int currentStar;

    /// <summary>Tiles since the last star; tiles taken away may bring it below 0.</summary>
    public int totalRemovedTiles;

    /// <summary>Where each third ends.</summary>
    public readonly List<float> percentSegments = [];
    public Tween? updateProgressTween;
    public bool opReviveScreen, isContinueGame;

    private GamePlayCore engine = null!;

    /// <summary>Stars that the run began with. They are counted up once more, and the bar waits for the last.</summary>
    private int savedStars;

    public void OnProgressChange()
    {
        totalRemovedTiles++;
        UpdateProgress(GetPercentByStar(currentStar), false);
    }

    /// <summary>How much of the way to the next star is done, from 0 to 1.</summary>
    public float PartOfNextStar(int star)
    {
        var points = StarCrownManager.Instance.pointToNextStar;
        if (star + 1 >= points.Length) return 1;
        float span = points[star + 1] - points[star];
        return span == 0 ? (totalRemovedTiles > 0 ? 1 : 0) : Math.Clamp(totalRemovedTiles / span, 0, 1);
    }

    public float GetPercentByStar(int star)
    {
        if (star + 1 >= StarCrownManager.Instance.pointToNextStar.Length) return 1;
        var part = PartOfNextStar(star);
        if (star == 0) return part * percentSegments[0];
        var third = Math.Clamp(star - 1, 0, 1);
        return percentSegments[third] + part * (percentSegments[third + 1] - percentSegments[third]);
    }

    /// <summary>Where the bar stands when a run begins with these stars: the third one fills it.</summary>
    public float GetPercentOfCheckpoint(int star) => star == 3 ? 1 : GetPercentByStar(star);

    public void UpdateProgress(float value, bool tween) => progressBar.MoveTo(value, StepSeconds);

    /// <summary>Runs the bar while a checkpoint is caught up with; the stars follow it.</summary>
    public void UpdateProgress(float from, float to, float duration)
    {
        UpdateProgress(from, true);
        updateProgressTween?.Stop();
        updateProgressTween = Tween.Number(from, to, duration, value =>
        {
            UpdateProgress(value, true);
            var star = Counter.CaculateStar();
            if (star != currentStar) StarCrownManager.Instance.UpdateStar(star, false);
        }, this).Ease(Ease.Linear);
    }

    private void CatchUp(int star, float seconds) => UpdateProgress(0, GetPercentOfCheckpoint(star), seconds);

    protected override void Created()
    {
        engine = GamePlayCore.Of(Node);
        opReviveScreen = AbtestController.Instance.GetOptionAb(ABName.AB_UPDATE_REVIVE_SCREEN) == 0;
        StarCrownManager.onTileRemoved += OnProgressChange;
        StarCrownManager.onTileRemovedForSync += onTileRemovedForSync;
        StarCrownManager.onStarChange += onStarChange;
        TileStart.onStartInCheckPoint += OnStartFromCheckPoint;
        SkipTileEffect.OnCounting += CatchUp;
        StarCrown3DController.OnRunEffectComplete += Reach;
        engine.OnGameSetUp += onGameSetUp;
        engine.OnGameStart += onGameStart;
        engine.OnEndGame += onEndGame;
        ReviveTile.Offered += onShowOpoup;

        progressBar.Set(0);
        for (var i = 1; i <= 3; i++) percentSegments.Add(i * (1 / 3f));
        HideMarks();
        HideRemainEffects();
        if (checkpointGO != null) checkpointGO.IsOn = false;
        Node.IsOn = false;
    }

    protected override void Destroyed()
    {
        StarCrownManager.onTileRemoved -= OnProgressChange;
        StarCrownManager.onTileRemovedForSync -= onTileRemovedForSync;
        StarCrownManager.onStarChange -= onStarChange;
        TileStart.onStartInCheckPoint -= OnStartFromCheckPoint;
        SkipTileEffect.OnCounting -= CatchUp;
        StarCrown3DController.OnRunEffectComplete -= Reach;
        engine.OnGameSetUp -= onGameSetUp;
        engine.OnGameStart -= onGameStart;
        engine.OnEndGame -= onEndGame;
        ReviveTile.Offered -= onShowOpoup;
        updateProgressTween?.Stop();
    }

    private void onTileRemovedForSync() => totalRemovedTiles--;

    private void onStarChange(int star, bool manual)
    {
        currentStar = star;
        totalRemovedTiles = 0;
        if (star > 0 && star <= savedStars)
        {
            if (star == savedStars) savedStars = 0;
            Reach();
            return;
        }
        if (manual) OnProgressChange();
        LightMarks();
    }

    private void OnStartFromCheckPoint(int stars, int score)
    {
        savedStars = stars;
        UpdateProgress(GetPercentOfCheckpoint(stars), false);
    }

    private void onGameSetUp()
    {
        ShowUnlessChallenge();
        PlaceFlags();
    }

    private void ShowUnlessChallenge() => Node.IsOn = !GlobalService.Instance.IsChallengeMode();

    private void onGameStart(int loop) => ShowUnlessChallenge();

    private void onEndGame() => Node.IsOn = false;
}
