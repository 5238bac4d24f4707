using System.Numerics;
using Game.Analytics;
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Coaches a first game that has a lesson before its song: where to tap, when, and the way past it.</summary>
public sealed partial class UITutorial2 : Component
{
    private const int TUTORIAL_FINISH_STEP = 2;
    private const float FadeSeconds = 0.175f, Darkness = 0.65f, BandHeight = 1.2f, PraiseSeconds = 2;

    private GamePlayCore engine = null!;
    private Group image = null!, bgTxt = null!;
    private Box mask = null!;
    private Label text = null!;
    private ActionButton buttonSkip = null!;
    private bool phase1Shown;

    private static PlayerDataService Player => PlayerDataService.Instance;

    private static TutorialFlowConfig? Flow => ConfigManager.Instance.configsFrb?.TutorialFlow;

    private static bool IsPhased => !Player.isTutorialDone && Flow is { phases: true } && Player.Tutorial2Step != TUTORIAL_FINISH_STEP;

    /// <summary>The lesson is on, and its song has not given way to the real one.</summary>
    public bool IsInStepPhase() => phase1Shown && IsPhased;

    public void DisableSkipButton() => buttonSkip.Node.IsOn = false;

    /// <summary>Goes straight to the song.</summary>
    public void SkipButton_OnClick()
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("skip_tutorial_click", "", "");
        GoOn();
        Say("");
    }

    protected override void Update()
    {
        if (SongRun.Current.State == RunState.AwaitingTile && Player.Tutorial2Step == 0 && engine.activeTiles is [var first, ..]) ShowPhase(first);
    }

    /// <summary>The song waits for its first tile, which alone is in full light.</summary>
    private void ShowPhase(TileBase tile)
    {
        if (phase1Shown || engine.cam is not { } camera) return;
        phase1Shown = true;
        var page = this.Box();
        var (low, high) = (Height(tile.sprite!.Bounds.Min.Y), Height(tile.sprite.Bounds.Max.Y));
        mask.PlaceMiddle(Anchor.Bottom, 0, (low + high) / 2, page.Width, BandHeight * (high - low));
        mask.Node.IsOn = image.Node.IsOn = true;
        image.Alpha = 0;
        image.FadeTo(1, FadeSeconds).RealTime();
        Say("Coach.Start");

        float Height(float world) => page.FromScreen(camera.WorldToScreen(new Vector2(0, world))).Y - page.Area.Min.Y;
    }

    private void OnTileHit(TileBase tile, Vector2 place)
    {
        if (!mask.Node.IsOn) return;
        mask.Node.IsOn = false;
        Say("");
        image.FadeTo(0, FadeSeconds).RealTime().OnDone(() => image.Node.IsOn = false);
    }

    /// <summary>After a miss the words name what the tile had asked for.</summary>
    private void TapWhenDie() => Say(IsInStepPhase() ? "Coach.Continue" : engine.lastDieTile?.noteData?.type switch
    {
        NoteDataType.Multi => "Coach.Hold",
        NoteDataType.Dual_Multi => "Coach.HoldBoth",
        NoteDataType.Dual_Single => "Coach.Both",
        _ => "Coach.Continue",
    });

    /// <summary>The song begins at once, and its first tiles are far away still.</summary>
    private void OnGameEndRound(int loop)
    {
        if (!IsInStepPhase()) return;
        GoOn();
        Say("Coach.Done");
        Tween.Number(1, 0, FadeSeconds, alpha => bgTxt.Alpha = alpha, bgTxt).Delay(PraiseSeconds).RealTime();
    }

    /// <summary>From the lesson to the song, whose score counts.</summary>
    private void GoOn()
    {
        DisableSkipButton();
        mask.Node.IsOn = image.Node.IsOn = false;
        engine.Get<IncreaseScoreInGame>()?.ResetScore();
        engine.SkipTutorial();
        if (!GlobalService.Instance.IsNewUser()) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start Tutorial", "From", "Origin");
        AnalyticsHelper.Instance.LogNormalAnalytic("FN Song Start All", "From", "Tutorial");
    }

    private void Say(string key)
    {
        text.Say(key);
        bgTxt.Node.IsOn = key.Length > 0;
        Tween.Stop(bgTxt);
        bgTxt.Alpha = 0;
        bgTxt.FadeTo(1, FadeSeconds).RealTime();
    }
}
