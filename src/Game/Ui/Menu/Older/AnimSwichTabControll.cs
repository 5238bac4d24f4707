using Game.Config;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Ui.Menu;

/// <summary>Moves a panel of the oldest menu piece by piece, each a little after the one before: to a side, down out of sight, and up again.</summary>
public sealed class AnimSwichTabControll : Component
{
    private const float Side = 1300, Depth = 2300, BeforeArriving = 0.15f;

    private readonly List<(Node Node, float X, float Y)> lObjAnim = [];

    /// <summary>Told when the panel has arrived, by whatever way.</summary>
    public event Action? finishActiveInScene;

    public MergeSceneType tabtype { get; set; }

    /// <summary>Seconds that each piece takes.</summary>
    public float duration { get; set; } = 0.25f;

    public float delayStep { get; set; } = 0.03f;

    public bool activeInScene { get; private set; } = true;

    public bool running { get; private set; }

    /// <param name="side">1 for the right, -1 for the left: where it goes, or comes from.</param>
    public void SwichAnim(int side, bool isArriving, Action? onDone = null)
    {
        if (isArriving && lObjAnim.Count > 0) Stop();
        else Begin();
        running = true;
        for (var i = 0; i < lObjAnim.Count; i++)
        {
            var (item, x, _) = lObjAnim[i];
            if (isArriving) item.LocalPosition = item.LocalPosition with { X = x + side * Side };
            Go(i, item.MoveLocalXTo(isArriving ? x : x + side * Side, duration).Delay((isArriving ? BeforeArriving : 0) + delayStep * i), isArriving, onDone);
        }
        if (lObjAnim.Count == 0) Finish(isArriving, onDone);
    }

    /// <summary>The lowest piece falls first.</summary>
    public void SwichAnimDown()
    {
        Begin();
        for (var i = 0; i < lObjAnim.Count; i++)
        {
            var (item, _, y) = lObjAnim[i];
            Go(i, item.MoveLocalYTo(y - Depth, duration).Delay(delayStep * i), isArriving: false, null);
        }
        if (lObjAnim.Count == 0) Finish(false, null);
    }

    public void SwichAnimUP(Action? callbackChange = null)
    {
        Stop();
        running = true;
        for (var i = 0; i < lObjAnim.Count; i++)
        {
            var (item, _, y) = lObjAnim[i];
            Go(i, item.MoveLocalYTo(y, duration).Delay(delayStep * i), isArriving: true, callbackChange);
        }
        if (lObjAnim.Count == 0) Finish(true, callbackChange);
    }

    /// <summary>Puts a new panel out of sight, from where it can rise.</summary>
    public void HideBelow()
    {
        Begin();
        foreach (var (item, _, y) in lObjAnim) item.LocalPosition = item.LocalPosition with { Y = y - Depth };
        running = false;
    }

    protected override void Disabled() => Stop();

    /// <summary>Where each piece rests is taken when it leaves its place, and kept until the next time.</summary>
    private void Begin()
    {
        Stop();
        lObjAnim.Clear();
        foreach (var child in Node.Children)
            if (child.IsOn) lObjAnim.Add((child, child.LocalPosition.X, child.LocalPosition.Y));
        running = true;
        activeInScene = false;
    }

    /// <summary>What was under way is at its end at once; nothing else in the game stops for it.</summary>
    private void Stop()
    {
        foreach (var (item, _, _) in lObjAnim) Tween.Stop(item, complete: true);
    }

    private void Go(int index, Tween move, bool isArriving, Action? onDone)
    {
        if (index == lObjAnim.Count - 1) move.OnDone(() => Finish(isArriving, onDone));
    }

    private void Finish(bool isArriving, Action? onDone)
    {
        running = false;
        activeInScene = isArriving;
        onDone?.Invoke();
        if (isArriving) finishActiveInScene?.Invoke();
    }
}
