using System.Collections;
using System.Numerics;
using Game.Config;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A star or crown that was just earned appears large over the lanes, turns, bursts into light and jumps into its place on the bar.</summary>
/// <remarks>Its parts stand in StarCrown3DController.Template.cs.</remarks>
public sealed partial class StarCrown3DController : Component
{
    public SpinningPicture star = null!, crown = null!;

    /// <summary>The one that flies.</summary>
    public SpinningPicture? target;

    /// <summary>Where it lands.</summary>
    public Node? targetJump;

    /// <summary>The places on the bar: three for stars, three for crowns.</summary>
    public List<Node> listTargetSprite = [];
    public Particles effect = null!;

    public Vector2 vecStart = new(0.3f);
    public Vector3 vecPosStart;
    /// <summary>Degrees around the upright axis.</summary>
    public float vecRotateStart = 180;

    public float TIME_ANIM = 1;
    public float TIME_DELAY_JUMP1 = 1;
    public float power = 1;
    public int num = 1;
    public Curve rotate = Curve.Linear, jump = Curve.Linear;
    public int currentStar;

    private Vector3 tempPos;
    private GamePlayCore gamePlay = null!;
    private Routine? flight;

    /// <summary>A fly-in has ended, or was cut off.</summary>
    public static event Action OnRunEffectComplete = static () => { };

    public bool IsAnimStarCrown3D => AbtestController.Instance.GetOptionAb(ABName.AB_ANIM_STAR_CROWN_3D) >= 0 && !gamePlay.IsSkipping;

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        StarCrownManager.onStarChange += OnStarChange;
        CheckpointStart.Started += OnStartFromCheckPoint;
        gamePlay.OnLoseGame += OnLoseGame;
    }

    protected override void Disabled()
    {
        StarCrownManager.onStarChange -= OnStarChange;
        CheckpointStart.Started -= OnStartFromCheckPoint;
        gamePlay.OnLoseGame -= OnLoseGame;
    }

    private void OnStarChange(int value, bool manual)
    {
        if (!IsAnimStarCrown3D || value > 0 && value <= currentStar) return;
        currentStar = value;
        // A new song begins with none.
        if (value < 1 || value > listTargetSprite.Count) return;
        CutOff();
        targetJump = listTargetSprite[value - 1];
        target = value < 4 ? star : crown;
        flight = Run(FlyIn(target, targetJump));
    }

    /// <summary>These stars were won in an earlier run.</summary>
    private void OnStartFromCheckPoint(int stars, int score) => currentStar = stars;

    private IEnumerator FlyIn(SpinningPicture flying, Node slot)
    {
        var node = flying.Node;
        node.LocalPosition = vecPosStart;
        node.LocalScale = vecStart;
        flying.Turn = vecRotateStart;
        node.IsOn = true;
        node.ScaleTo(1, TIME_ANIM).Ease(rotate);
        Spin(flying, rotate);
        effect.Node.IsOn = false;
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(TIME_ANIM * 0.75f);
        effect.Node.IsOn = true;
        effect.Play();
        yield return Wait.Seconds(TIME_DELAY_JUMP1);
        yield return Wait.EndOfFrame;

        flying.Turn = vecRotateStart;
        tempPos = slot.Position - Node.Position;
        Spin(flying, jump);
        node.ScaleTo(vecStart, TIME_ANIM).Ease(jump);
        node.JumpLocalTo(tempPos with { Z = 0 }, power, num, TIME_ANIM).Ease(jump).OnDone(() =>
        {
            node.IsOn = false;
            OnRunEffectComplete();
        });
    }

    private void Spin(SpinningPicture flying, Curve ease) =>
        Tween.Number(vecRotateStart, 0, TIME_ANIM / 4, turn => flying.Turn = turn, flying.Node).Ease(ease).Loop(4);

    private void OnLoseGame()
    {
        if (!IsAnimStarCrown3D) return;
        CutOff();
        OnRunEffectComplete();
    }

    private void CutOff()
    {
        flight?.Stop();
        if (target == null) return;
        Tween.Stop(target.Node);
        target.Node.IsOn = false;
        effect.Node.IsOn = false;
    }
}
