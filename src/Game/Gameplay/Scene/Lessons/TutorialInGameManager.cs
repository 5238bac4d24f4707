using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Lets a new player hit one falling tile until it is hit on the line, then starts the song.</summary>
public sealed partial class TutorialInGameManager : Component
{
    private const int MissClip = 4, PerfectClip = 5, PerfectState = 3;

    public SpriteRenderer tapArea = null!;
    public Image tileHuman = null!;
    public MotionPlayer anim = null!;
    /// <summary>What is shown after a hit: 1 for a weak one, 2 for a great one, 3 for a perfect one.</summary>
    public Sprite[] stateSprite = [];
    public Node[] stateObj = [];
    public Node arrow = null!;
    public AudioSource au = null!;
    public Clip?[] clips = [];
    public TileTutorial tileTur = null!;
    public HitPrecision hitStatus = HitPrecision.COOL;

    private static GamePlayCore Engine => GamePlayCore.Instance;

    public void SetupTutorial()
    {
        Node.IsOn = true;
        TileTutorial.OnTutorialHit -= OnHit;
        TileTutorial.OnTutorialHit += OnHit;
        After(0.5f, () =>
        {
            tileTur.Setup();
            PlaceArea();
            anim.Trigger("phase1");
            After(1, tileTur.Play);
        });
    }

    /// <summary>Shows how good the last hit was; after a perfect one the song starts.</summary>
    public void ChangeHint()
    {
        var state = hitStatus switch { HitPrecision.PERFECT => PerfectState, HitPrecision.GREAT => 2, _ => 1 };
        tileHuman.Sprite = stateSprite[state];
        for (var i = 0; i < stateObj.Length; i++) stateObj[i].IsOn = i == state;
        if (state != PerfectState) return;
        After(1.5f, () =>
        {
            tapArea.Node.IsOn = tileTur.Node.IsOn = tileHuman.Node.IsOn = arrow.IsOn = false;
            Engine.StartGame();
        });
    }

    protected override void Disabled()
    {
        TileTutorial.OnTutorialHit -= OnHit;
        Tween.Stop(this);
    }

    private void OnHit(float y)
    {
        var distance = MathF.Abs(y - Engine.perfectLine!.Position.Y);
        hitStatus = distance <= Engine.getDistantPerfect ? HitPrecision.PERFECT
            : distance <= Engine.getDistantGreat ? HitPrecision.GREAT
            : distance <= Engine.getDistantGood ? HitPrecision.GOOD : HitPrecision.COOL;
        if (hitStatus == HitPrecision.PERFECT)
        {
            tileTur.StopLoop();
            if (GlobalService.Instance.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic("FN Tutorial_tap_successfully");
        }
        au.Clip = clips.ElementAtOrDefault(hitStatus == HitPrecision.PERFECT ? PerfectClip : MissClip);
        if (au.Clip != null) au.Play();
        anim.Trigger("phaseHide");
    }

    private void PlaceArea()
    {
        tapArea.Fit(Engine.tileSizeX, Engine.tileSizeY);
        tapArea.Node.Position = TileStart.PlaceOn(0, tapArea);
        arrow.Position = new System.Numerics.Vector3(tapArea.Bounds.Right, Engine.perfectLine!.Position.Y, 0);
        After(1, () => arrow.IsOn = true);
    }

    private void After(float seconds, Action call) => Tween.Call(seconds, call, this).RealTime();
}
